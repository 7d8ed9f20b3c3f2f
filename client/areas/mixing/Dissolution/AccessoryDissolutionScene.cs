using Solvane.Quorin.Areas.Tutorial.Scenes;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <param name="isRefresh">Whether a screen that is still loaded starts afresh.</param>
public sealed class AccessoryDissolutionSceneArgs(bool isRefresh) : SolvaneSceneArgsBase(SceneNames.AccessoryDissolution)
{
    public bool IsRefresh => isRefresh;
}

/// <summary>The player's accessories, to pick some that are taken apart.</summary>
public sealed class AccessoryDissolutionScene : AccessoryListSceneBase
{
    private const int MostPicked = 10;

    [Stored]
    public Button Submit { get; set; } = null!;

    [Stored]
    public TextElement SelectNum { get; set; } = null!;

    protected override object DefaultArg => new AccessoryDissolutionSceneArgs(isRefresh: false);

    protected override SceneArgsBase WayOut => new CrafterTopSceneArgs();

    private AccessoryThumbnailSelectList Selection => field ??= new(MostPicked, Browser.Items);

    /// <summary>What was locked meanwhile drops out of the pick.</summary>
    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        Selection.Refresh(Browser.Items);
        ShowSelection();
        return base.AdaptAsync(stayVisible, options);
    }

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

    protected override void Refill(NavigationOptions options)
    {
        if (((AccessoryDissolutionSceneArgs)RawArg!).IsRefresh && !options.HasFlag(NavigationOptions.NavigateBack))
        {
            base.Refill(options);
        }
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
        SelectNum.Text = Term.Accessory.RecipeMaterialselectNum.GetTermFormat(Selection.SelectedItemList.Count, MostPicked);
        Selection.UpdateMaxSelectGrayout();
    }

    private IObservable<Unit> NavigateConfirm()
    {
        Accessory[] picked = [.. Selection.SelectedItemList.Select(static thum => thum.Accessory.Value)];
        return Accessory.CheckDeckInShortageTotalLuckAccessory(picked)
            .SelectMany(mayPart => mayPart ? NavigationService.Current.NavigateAsync(new AccessoryDissolutionComfirmSceneArgs(picked), keepCurrentScene: true) : Observable.ReturnUnit());
    }
}
