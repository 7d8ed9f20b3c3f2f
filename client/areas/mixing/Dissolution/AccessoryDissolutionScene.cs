using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class AccessoryDissolutionSceneArgs() : SolvaneSceneArgsBase(SceneNames.AccessoryDissolution);

/// <summary>The player's accessories, to pick some that are taken apart.</summary>
public sealed class AccessoryDissolutionScene : AccessoryListSceneBase
{
    [Stored]
    public Button Submit { get; set; } = null!;

    [Stored]
    public TextElement SelectNum { get; set; } = null!;

    protected override SceneArgsBase WayOut => new CrafterTopSceneArgs();

    private AccessoryThumbnailSelectList Selection => field ??= new(GameRules.MostDissolved, Browser.Items);

    protected override void InitializeCore()
    {
        Browser.OnRebuilt.Subscribe(_ =>
        {
            Selection.CancelSelect();
            ShowSelection();
        }).AddTo(LifetimeDisposables);
        BindClick(Submit, NavigateConfirm);
        base.InitializeCore();
    }

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            base.Fill(arrival);
            return;
        }

        // What was locked meanwhile drops out of the pick.
        Selection.Refresh(Browser.Items);
        ShowSelection();
    }

    protected override AccessoryThumbnail[] GetSelectListArg(AccessoryThumbnail[] kept, AccessorySortSettingResult setting)
    {
        foreach (var thum in kept)
        {
            (thum.IsGrayoutOnLocked, thum.UseDefaultTapSound) = (true, false);
            (thum.IsFiltered.Value, thum.FilterText.Value) = (thum.IsEquipedInAllDeck.Value || thum.IsAvatarSetting.Value, "不可選擇");
        }

        AccessoryThumbnail[] listed = [.. AccessoryThumbnail.GetSortedWithLock(kept, setting.AccessorySortType).OrderBy(static thum => thum.IsEquipedInAllDeck.Value)];
        foreach (var thum in listed)
        {
            (thum.OnClickEvent, thum.LongTapEvent) = (Toggle, pressed => pressed.OpenAccessoryDetailAsync(listed));
        }

        return listed;
    }

    protected override IObservable<Unit> OnArrival() => Tutorial.IsAccessoryDissolutionTutorialEnd ? base.OnArrival() : Observable.WhenAll(
        Tutorial.UpdateNextAccessoryDissolutionTutorialStatus(), NavigationService.Current.ShowPopupAsync(new TutorialSummaryPopupSceneArgs(TutorialSummaryPopupType.AccessoryDissolution)));

    private IObservable<Unit> Toggle(AccessoryThumbnail thum)
    {
        if (!thum.IsFiltered.Value)
        {
            Selection.Select(thum);
            ShowSelection();
        }

        return Observable.ReturnUnit();
    }

    private void ShowSelection()
    {
        Submit.Interactable = Selection.SelectedItemList.Count > 0;
        SelectNum.Text = Term.Accessory.RecipeMaterialselectNum.GetTermFormat(Selection.SelectedItemList.Count, GameRules.MostDissolved);
        Selection.UpdateMaxSelectGrayout();
    }

    private IObservable<Unit> NavigateConfirm()
    {
        Accessory[] picked = [.. Selection.SelectedItemList.Select(static thum => thum.Accessory.Value)];
        return Accessory.CheckDeckInShortageTotalLuckAccessory(picked)
            .SelectMany(mayPart => mayPart ? NavigationService.Current.NavigateAsync(new AccessoryDissolutionComfirmSceneArgs(picked), keepCurrentScene: true) : Observable.ReturnUnit());
    }
}
