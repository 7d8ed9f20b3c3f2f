using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Deck.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class DeckAccessorySelectSceneArgs(ReactiveProperty<DeckAccessory> deckAccessory, PlayerDeck selectedDeck, bool isLobbyDeckModifying)
    : SceneArgsBase(SceneNames.DeckAccessorySelect)
{
    public ReactiveProperty<DeckAccessory> DeckAccessory => deckAccessory;

    public PlayerDeck SelectedDeck => selectedDeck;

    public bool IsLobbyDeckModifying => isLobbyDeckModifying;
}

/// <summary>The player's accessories, to choose one for a slot. The one that is in it stands for taking it out.</summary>
public sealed class DeckAccessorySelectScene : AccessoryListSceneBase
{
    private Accessory? tutorialAccessory;
    private AccessoryThumbnail? removeEntry;

    public override bool HasFooter => RawArg is not DeckAccessorySelectSceneArgs { IsLobbyDeckModifying: true };

    public override bool UseDefaultTransitionAnimation => false;

    private DeckAccessorySelectSceneArgs Args => (DeckAccessorySelectSceneArgs)RawArg!;

    private DeckAccessory Slot => Args.DeckAccessory.Value;

    private PlayerDeck Deck => Args.SelectedDeck;

    private AccessoryCategory FirstTab => Slot.AccessoryCategory == AccessoryCategory.Other ? AccessoryCategory.None : Slot.AccessoryCategory;

    protected override void Fill(Arrival arrival)
    {
        AccessoryTotalLuckPresenter?.UpdateDisp();
        Browser.Reload(arrival, FirstTab);
    }

    /// <summary>In the lesson, the accessory has just been mixed once.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => !Tutorial.IsAccessoryEditTutorial ? base.ArriveAsync(arrival) : Accessory.GetTutorialAccessoryBase().Select(reply =>
    {
        reply.Luck += AccessoryQuality.CQ.GetDefaultLuckValue();
        tutorialAccessory = new(reply);
        return Unit.Default;
    });

    protected override AccessoryThumbnail[] GetAllThums()
    {
        AccessoryThumbnail[] all = Tutorial.IsAccessoryEditTutorial
            ? [new(tutorialAccessory!)]
            : [.. ApplicationContext.Current.User.AccessoryList.All.Select(accessory => new AccessoryThumbnail(accessory, new AccessoryThumbnail.DeckParam(Deck.RoleType, Deck.DeckId)))];
        removeEntry = Array.Find(all, thum => thum.UserAccessoryId == Slot.UserAccessoryId);
        removeEntry?.IsRemoveButton.Value = true;
        removeEntry?.OnClickEvent = _ => RemoveAsync();
        return all;
    }

    protected override AccessoryThumbnail[] GetSelectListArg(AccessoryThumbnail[] kept, AccessorySortSettingResult setting)
    {
        var choices = Array.FindAll(kept, thum => thum != removeEntry);
        int[] wornRecipeIds = [.. Deck.WornRecipeIds.Where(id => id != Slot.Accessory?.RecipeId)];
        AccessoryThumbnail.SetFilterForDeckSelect(choices, wornRecipeIds, Slot, Deck.RoleType, Deck.Job.JobId);
        foreach (var thum in choices)
        {
            thum.OnClickEvent = Choose;
            thum.LongTapEvent = Tutorial.IsAccessoryEditTutorial ? null : static pressed => pressed.OpenAccessoryDetailAsync(null);
        }

        return AccessoryThumbnail.GetSortedForDeckSelect(removeEntry is null ? choices : [removeEntry, .. choices], setting.AccessorySortType);
    }

    protected override IObservable<Unit> OnArrival() => !Tutorial.IsAccessoryEditTutorial ? base.OnArrival() : ScreenLesson.Run(
        Lesson.AskFor(
            () => Browser.AccessoryScrollListPresenter.TutorialTarget1,
            new(
                Term.Accessory.TutorialAccessoryEditSelectTitle1.GetTerm(),
                Term.Accessory.TutorialAccessoryEditSelectBody1.GetTerm() + Term.Accessory.TutorialAccessoryEditSelectBody2.GetTerm().ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight),
                VerticalAlignment.Bottom)),
        Observable.Defer(() => Choose(Browser.Items[0])));

    private IObservable<Unit> Choose(AccessoryThumbnail thum) => thum switch
    {
        { IsLimitedTotalLuck: true } => NavigationService.Current.ShowPopupAsync(new TotalLuckEquipAccessoryConfirmPopupSceneArgs(thum)),
        { IsFiltered.Value: true } or { IsEquipedInDeck.Value: true } => Observable.ReturnUnit(),
        _ => NavigationService.Current.NavigateAsync(
            new DeckAccessorySelectConfirmSceneArgs(Args.DeckAccessory, thum.Accessory.Value, Deck.RoleType, Deck.DeckId), keepCurrentScene: true),
    };

    private IObservable<Unit> RemoveAsync() => Slot.RemoveAccessory(Deck.RoleType, Deck.DeckId)
        .Do(ApplicationContext.Current.User.DeckManager.UpdateDeckByResponse)
        .SelectMany(static _ => NavigationService.Current.NavigateBackAsync(Unit.Default))
        .ToUnit();
}
