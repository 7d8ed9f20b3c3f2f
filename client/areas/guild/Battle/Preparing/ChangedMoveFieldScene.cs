namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>Somebody has moved the player. It answers whether they stay to see where.</summary>
public sealed class ChangedMoveFieldScene : SolvanePopupSceneBase
{
    [Stored]
    public Button StayButton { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(StayButton, static () => NavigationService.Current.NavigateBackAsync(true).ToUnit());
        BindClick(BackButton, static () => NavigationService.Current.NavigateBackAsync(false).ToUnit());
    }
}
