using System.Collections;
using Solvane.Quorin.Areas.Gacha.Scripts;
using Solvane.Quorin.Areas.GachaEffect.Components;
using Solvane.Quorin.Features.Audio;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Gacha.Presenters;

using Status = GachaOpenMultiUnit.GachaOpenMultiUnitStatus;

public sealed class GachaOpenMultiUnitCollectionPresenter : RowListPresenter<GachaOpenMultiUnit, GachaOpenMultiUnitPresenter>
{
    /// <summary>Holds the boxes and what comes out of them.</summary>
    [Stored]
    public Transform EffectRoot { get; set; } = null!;

    /// <summary>The boxes gather around its middle.</summary>
    [Stored]
    public UIElement LayoutRoot { get; set; } = null!;

    protected override void Fill(GachaOpenMultiUnitPresenter row, GachaOpenMultiUnit model)
    {
        (row.EffectRoot, row.LayoutRoot) = (EffectRoot, LayoutRoot);
        base.Fill(row, model);
    }
}

/// <summary>The place of one result, with its box and what comes out of it.</summary>
public sealed class GachaOpenMultiUnitPresenter : SolvanePresenterBase<GachaOpenMultiUnit>
{
    private const string Idle = "Idle";
    private const float Spread = 1.2f;

    private GachaOpenMultiUnit unit = null!;
    private Animator box = null!;
    private Animator result = null!;

    /// <summary>The boxes of characters: bronze, silver, gold.</summary>
    [Stored]
    public Animator[] SoulEffectPrefabs { get; set; } = [];

    /// <summary>Those of things.</summary>
    [Stored]
    public Animator[] TreasureEffectPrefabs { get; set; } = [];

    [Stored]
    public GachaResultItemView ResultItemEffectPrefab { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger OwnPanel { get; set; } = null!;

    [Stored]
    public float OpenWaitTime { get; set; } = 1;

    [Stored]
    public float OpenMoveTime { get; set; } = 0.5f;

    [Stored]
    public float SkillMaxWaitTime { get; set; } = 1;

    internal Transform EffectRoot { get; set; } = null!;

    internal UIElement LayoutRoot { get; set; } = null!;

    private Vector3 Place => new(OwnPanel.GetComponent<RectTransform>()!.GetCenterWorldPosition(), 0);

    private Vector3 Middle => new(LayoutRoot.RectTransform.GetCenterWorldPosition(), 0);

    public override void Initialize(GachaOpenMultiUnit model, SceneSharedParameters sceneShared)
    {
        unit = model;
        box = (unit.IsCharacter ? SoulEffectPrefabs : TreasureEffectPrefabs)[unit.Rank switch { CharacterRank.N => 0, CharacterRank.R => 1, _ => 2 }].Copy(EffectRoot);
        var view = ResultItemEffectPrefab.Copy(EffectRoot);
        view.ShowItem(unit.Object, unit.Rank).AddTo(LifetimeDisposables);
        result = view.GetComponent<Animator>()!;

        unit.Status.Subscribe(Follow).AddTo(LifetimeDisposables);
        OwnPanel.SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, ShowDetail).AddTo(LifetimeDisposables);
    }

    public void UpdateTextSetting()
    {
        result.SetBool("isNew", unit.GachaDrawResult.IsFirstGet);
        result.SetBool("isCharaLvUp", unit.IsCharaLevelUp);
        result.SetBool("isSkillLvUp", unit.IsSkillLevelUp);
        result.SetBool("isSkillMax", unit.GachaDrawResult.IsSkillLevelMax);
        result.SetBool("SSRFrame", unit.IsCharacter && unit.Rank == CharacterRank.SSR);
        if (unit.IsCharaLevelUp && (unit.IsSkillLevelUp || unit.GachaDrawResult.IsSkillLevelMax))
        {
            result.SetTrigger("ChangeIconPos");
        }
    }

    private static IEnumerator Move(Animator thing, Vector3 to, float seconds)
    {
        yield return seconds > 0
            ? TweenWorldPosition.Add(thing.SceneObject, seconds, to).SetEasing(Easing.Of(EasingFamily.Exponential, EasingSide.In)).OnCompleteAsObservable().ToWait()
            : null;
        thing.Transform.Position = to;
    }

    private IObservable<Unit> ShowDetail()
    {
        if (unit.Status.Value != Status.Finished)
        {
            return Observable.ReturnUnit();
        }

        SolvaneAudioPlayer.SE.Play("SE_0000");
        return unit.NavigateDetail();
    }

    private void Follow(Status status)
    {
        (IEnumerator Steps, Status Then)? work = status switch
        {
            Status.BoxAppear => (Appear(), Status.BoxAppeared),
            Status.BoxOpen => (unit.IsViewFirstGet() ? OpenInMiddle() : Open(), Status.BoxOpened),
            Status.BoxOpenSync => (Align(), Status.BoxOpened),
            Status.BoxAfterOpen => (Settle(), Status.BoxOpened),
            Status.BoxMove => (Move(result, Place, unit.MoveEffectTime), Status.BoxMoved),
            Status.ForcedEnd => (ShowAtOnce(), Status.Finished),
            _ => null,
        };
        if (work is var (steps, then))
        {
            Observable.FromRoutine(() => steps).Subscribe(_ => unit.UpdateStatus(then)).AddTo(LifetimeDisposables);
        }
    }

    private IEnumerator Appear()
    {
        box.Transform.Position = result.Transform.Position = unit.MoveEffectTime > 0 ? Middle + ((Place - Middle) * Spread) : Place;
        box.SetInteger("AppearSkipFlg", unit.IsCharacter ? 0 : 1);
        box.SetTrigger("Next");
        yield return Wait.Until(() => box.IsInOrLacks(Idle));
    }

    private IEnumerator OpenInMiddle()
    {
        yield return Wait.Seconds(OpenWaitTime);
        yield return Move(box, Middle, OpenMoveTime);
        yield return Burst("Sway", Idle);
    }

    private IEnumerator Open()
    {
        yield return Burst("Next", "Appear");
        SolvaneAudioPlayer.SE.Play("SE_0950");
        if (unit.GachaDrawResult.IsSkillLevelMax)
        {
            yield return Wait.Seconds(SkillMaxWaitTime);
        }
    }

    private IEnumerator Burst(string boxTrigger, string resultTrigger)
    {
        box.SetTrigger(boxTrigger);
        yield return box.GetComponent<ItemBoxController>()!.OnOpenEvent.ToWait();
        UpdateTextSetting();
        result.SetTrigger(resultTrigger);
    }

    /// <summary>The labels of all who are new beat in time.</summary>
    private IEnumerator Align()
    {
        yield return null;
        result.GetComponent<GachaResultItemController>()!.ShowText("New");
    }

    private IEnumerator Settle()
    {
        yield return null;
        yield return Wait.Until(() => result.IsInOrLacks(Idle));
    }

    private IEnumerator ShowAtOnce()
    {
        yield return null;
        UpdateTextSetting();
        result.SetTrigger("BackFromDetail");
    }
}
