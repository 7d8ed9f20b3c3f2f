/*
 * Stores the player's OK and flushes it before the popup closes, so that Launcher.OnLowSpec stays
 * quiet until the preferences are cleared.
 */
namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>Warns of a weak device once.</summary>
public sealed class LowSpecPopupScene : SolvanePopupSceneBase
{
    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override void InitializeCore() => RegisterAsDefaultCancelButton(OkButton, OkAsync);

    private IObservable<Unit> OkAsync()
    {
        Preferences.SetInt(LowSpecPopupSceneArgs.AgreeLowSpecKey, 1);
        Preferences.Flush();
        return NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit();
    }
}
