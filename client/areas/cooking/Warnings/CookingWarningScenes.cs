using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.Home.Scenes;

namespace Solvane.Quorin.Areas.Cooking.Scenes;

public sealed class CookingNotJoinWarningSceneArgs() : PopupSceneArgsBase(SceneNames.CookingNotJoinWarning);

/// <summary>Nobody cooks alone: the way to a guild, or home.</summary>
public sealed class CookingNotJoinWarningScene : SolvanePopupSceneBase
{
    [Stored]
    public ImageElement HeaderImage { get; set; } = null!;

    [Stored]
    public Button GuildSearchButton { get; set; } = null!;

    [Stored]
    public Button GuildCreateButton { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => CookingAssets.HeaderAsync("header_pop").Do(picture => HeaderImage.Sprite = picture).ToUnit();

    protected override void InitializeCore()
    {
        BindClick(GuildSearchButton, static () => NavigationService.Current.NavigateAsync(new GuildPromptPopupSceneArgs()));
        BindClick(GuildCreateButton, static () => NavigationService.Current.NavigateAsync(new CreateGuildSceneArgs { IsNormalBack = true }));
        RegisterAsDefaultCancelButton(BackButton, static () =>
            NavigationService.Current.NavigateBackAsync(true).SelectMany(static _ => NavigationService.Current.NavigateAsync(new HomeSceneArgs())));
    }
}

public sealed class CookingGuildBattleWarningSceneArgs() : PopupSceneArgsBase(SceneNames.CookingGuildBattleWarningPopup);

/// <summary>Whoever fights for the guild can't cook meanwhile.</summary>
public sealed class CookingGuildBattleWarningScene : SolvanePopupSceneBase
{
    [Stored]
    public Button GuildBattleButton { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        BindClick(GuildBattleButton, static () => LeaveFor(new GuildBattleTopSceneArgs()));
        RegisterAsDefaultCancelButton(BackButton, static () => LeaveFor(new HomeSceneArgs(static () => NavigationService.Current.UnloadAllAsync())));
    }

    private static IObservable<Unit> LeaveFor(SceneArgsBase scene) =>
        NavigationService.Current.NavigateBackAsync(true).SelectMany(_ => NavigationService.Current.NavigateAsync(scene, SceneStackOperation.Clear));
}
