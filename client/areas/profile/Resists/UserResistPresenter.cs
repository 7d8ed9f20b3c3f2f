using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Quest.Scenes;

namespace Solvane.Quorin.Areas.User.Presenters;

/// <summary>How well a deck resists ailments and weakenings. A tap explains their icons.</summary>
public sealed class UserResistPresenter : SolvanePresenterBase<DeckBase>
{
    [Stored]
    public ObservableLongPointerDownTrigger LongPointerDownTrigger { get; set; } = null!;

    [Stored]
    public DiseaseResistPresenter DiseaseResistPresenter { get; set; } = null!;

    [Stored]
    public StatusDebuffResistPresenter StatusDebuffResistPresenter { get; set; } = null!;

    public ReactiveProperty<DeckBase> Model { get; } = new();

    public override void Initialize(DeckBase deck, SceneSharedParameters sceneShared)
    {
        Model.Value = deck;
        Model.Select(static shown => shown.GetStatus().StatusEffectResist!).Subscribe(resists =>
        {
            DiseaseResistPresenter.ApplyPlayerResistValue(resists);
            StatusDebuffResistPresenter.ApplyPlayerResistValue(resists);
        }).AddTo(LifetimeDisposables);
        LongPointerDownTrigger.SubscribeClick(sceneShared.CanUserInput, static () => NavigationService.Current.ShowPopupAsync(new ResistanceIconDescriptionPopupSceneArgs()))
            .AddTo(LifetimeDisposables);
    }
}
