using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Menu.Presenters;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>A panel that is open while a member is held.</summary>
public abstract class HeldInfoPresenter<T> : SolvanePresenterBase<T>
{
    [Stored]
    public RectTransform RootObject { get; private set; } = null!;

    /// <summary>Stands at a place of the canvas, or as near as the screen has room for it.</summary>
    public void StandAt(Vector2 place) => RootObject.AnchoredPosition = FieldUIPlaces.KeepInside(place, RootObject.Size);

    /// <summary>It gives way to a spectacle, and stays shut once the battle is over.</summary>
    protected void ShowWhile(IObservable<bool> isWanted, BattleMember member)
    {
        var field = member.BattleField;
        Observable.CombineLatest(isWanted, field.Visual.ShowPauseMenuInSpectacle, field.IsClearOrGameOver, static (isOpen, hasScreen, isOver) => isOpen && hasScreen && !isOver)
            .SubscribeToShow(RootObject).AddTo(LifetimeDisposables);
    }
}

/// <summary>The ailments and weakenings that a held member resists.</summary>
public abstract class ResistInfoPresenter<TMember> : HeldInfoPresenter<TMember>
    where TMember : BattleMember
{
    [Stored]
    public StatusDebuffResistPresenter StatusDebuffResistPresenter { get; private set; } = null!;

    [Stored]
    public DiseaseResistPresenter StatusEffectResistPresenter { get; private set; } = null!;

    public override void Initialize(TMember member, SceneSharedParameters sceneShared)
    {
        var info = member.ResistInfo;
        ShowWhile(info.Visible, member);
        info.Visible.Where(isVisible => isVisible && info.StatusEffectResist is not null).Take(1).Subscribe(_ =>
        {
            StatusDebuffResistPresenter.Initialize(info.ResistInfoCategory, info.StatusEffectResist!, sceneShared);
            StatusEffectResistPresenter.Initialize(info.ResistInfoCategory, info.StatusEffectResist!, sceneShared);
        }).AddTo(LifetimeDisposables);
    }
}
