namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class CreatedNewGuildSceneArgs() : PopupSceneArgsBase(SceneNames.CreatedNewGuild);

/// <summary>Congratulates the founder of a guild. It answers with the screen that they want to see first.</summary>
public sealed class CreatedNewGuildScene : SolvanePopupSceneBase
{
    [Stored]
    public Button GuildTopButton { get; set; } = null!;

    [Stored]
    public Button GuildSettingsButton { get; set; } = null!;

    [Stored]
    public Button GuildNaviButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        Offer(GuildTopButton, static () => new MyGuildTopSceneArgs { IsFromCreatingGuild = true });
        Offer(GuildSettingsButton, static () => new GuildSettingsSceneArgs { NavigateSetting = NavigateSetting.GuildTop });
        Offer(GuildNaviButton, static () => new MyGuildTopSceneArgs { FirstView = FirstView.GuildNavi, IsFromCreatingGuild = true });
    }

    private void Offer(Button button, Func<SceneArgsBase> scene) =>
        BindClick(button, () => NavigationService.Current.NavigateBackAsync(scene()).ToUnit());
}
