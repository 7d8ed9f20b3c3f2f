using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public abstract class PaletteSceneArgsBase(string sceneName) : SceneArgsBase(sceneName)
{
    /// <summary>Header and footer come together.</summary>
    public bool HasFooter { get; set; } = true;
}

public sealed class EmotionSettingSceneArgs() : PaletteSceneArgsBase(SceneNames.EmotionSettings);

public sealed class StampSettingSceneArgs() : PaletteSceneArgsBase(SceneNames.StampSetting);

/// <summary>A palette above all that the player could put on it. It is stored when the player leaves.</summary>
public abstract class PaletteSceneBase<TPalette, TOtherArgs> : MenuPageSceneBase
    where TPalette : Palette, new()
    where TOtherArgs : PaletteSceneArgsBase, new()
{
    [Stored]
    public PaletteListPresenter CurrentListPresenter { get; set; } = null!;

    [Stored]
    public PaletteListPresenter UnsetListPresenter { get; set; } = null!;

    [Stored]
    public Button OtherPaletteButton { get; set; } = null!;

    /// <summary>Wears the colour of the player's role.</summary>
    [Stored]
    public Image BackgroundImage { get; set; } = null!;

    public override bool HasHeader => HasFooter;

    public override bool HasFooter => RawArg is not PaletteSceneArgsBase { HasFooter: false };

    protected TPalette Model { get; } = new();

    public override IObservable<Unit> OnEnter(NavigationOptions options)
    {
        BackgroundImage.Color = SolvaneColor.RoleBackgroundColor.GetColor(ApplicationContext.Current.User.UserStatusInfo.CurrentRoleType);

        return base.OnEnter(options);
    }

    public override IObservable<Unit> Leave(NavigationOptions options) => StoreOnLeaving(options, Model.Execute).SelectMany(_ => base.Leave(options));

    protected override void InitializeCore()
    {
        UnsetListPresenter.Initialize(Model.Owned, SceneShared);
        BindClick(OtherPaletteButton, () => NavigationService.Current.NavigateAsync(new TOtherArgs { HasFooter = HasFooter }, SceneStackOperation.None));
    }

    protected override void Fill(Arrival arrival) => Model.UpdateList();

    protected override void OnApplicationQuit() => StoreOnQuitting(Model.Execute);
}

public sealed class EmotionSettingScene : PaletteSceneBase<EmotionSetting, StampSettingSceneArgs>
{
    [Stored]
    public AvatarView Avatar { get; set; } = null!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        CurrentListPresenter.Initialize(Model.Places, SceneShared);
        Model.Selected.Select(static item => item?.Thing.Value).OfType<PaletteThing>().Subscribe(emotion => Avatar.PlayEmotion(emotion.Id)).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        base.Fill(arrival);
        Avatar.JobId = ApplicationContext.Current.User.DeckManager.CurrentDeck.Value.Job.JobId;
    }
}

public sealed class StampSettingScene : PaletteSceneBase<StampSetting, EmotionSettingSceneArgs>
{
    private readonly ReactiveCollection<PaletteItem> currentPageStamps = [];
    private int page;

    [Stored]
    public TabGroupPresenter Tabs { get; set; } = null!;

    [Stored]
    public Button RemoveAllButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        Tabs.Initialize(0, SceneShared);
        Tabs.SelectedTabIndex.Subscribe(index => currentPageStamps.ReplaceAll(Model.PageOf(page = index))).AddTo(LifetimeDisposables);
        CurrentListPresenter.Initialize(currentPageStamps, SceneShared);
        RemoveAllButton.SubscribeTap(CanUserInput, () => Model.RemoveAllStamps(page)).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        base.Fill(arrival);
        currentPageStamps.ReplaceAll(Model.PageOf(page));
    }
}
