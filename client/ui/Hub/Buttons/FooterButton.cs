using Solvane.Quorin.Areas.Camp.Presenters;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Features.Spectacle.Theater;
using Talmet.Quorin.Triggers;

namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

/// <summary>A way to a main part of the game, as the footer offers it.</summary>
public abstract class FooterButton
{
    /// <summary>The trigger that plays the unlocking.</summary>
    public const string Unlock = nameof(Unlock);

    /// <summary>At least so many seconds lie between two cleanings that one button starts.</summary>
    private const float CleaningInterval = 120;

    private float lastResourceUnload;

    protected FooterButton()
    {
        if (TopLevelScene == CampTopLevelScene.None)
        {
            throw new NotSupportedException("TopLevelScene.None なフッター ボタン is 何");
        }
    }

    public abstract CampTopLevelScene TopLevelScene { get; }

    /// <summary>Whether the present screen belongs to the button.</summary>
    public ReactiveProperty<bool> IsHighlighted { get; } = new(false);

    /// <summary>Whether the player isn't that far yet.</summary>
    public ReactiveProperty<bool> IsLocked { get; } = new(false);

    public ReactiveProperty<BadgeValue> Badge { get; } = new(BadgeValue.None);

    public TriggerBroker TriggerBroker { get; } = new();

    protected static INavigationService Service => NavigationService.Current;

    /// <summary>What a tap does.</summary>
    public virtual IObservable<Unit> Navigation() => Observable.ReturnUnit();

    /// <summary>Shows the shortcuts into the button's part of the game.</summary>
    public virtual IObservable<Unit> InvokeContextMenu() => Observable.ReturnUnit();

    public void UpdateLockedState() => IsLocked.Value = GetLockedState();

    /// <summary>Opens the button, and ends when the player has seen that.</summary>
    public IObservable<Unit> UnlockAsync()
    {
        var wasLocked = IsLocked.Value;
        IsLocked.Value = false;
        return wasLocked ? TriggerBroker.Publish(Unlock) : Observable.ReturnUnit();
    }

    /// <summary>Lets go of what the screens before have left. The next main screen runs it.</summary>
    public IObservable<Unit> UnloadResourcesAsync() => Service.UnloadAllAsync().Do(_ =>
    {
        SpectacleTheater.Current.CleanCharacters(isOnlyCache: false);
        if (ApplicationContext.Current.FeatureFlag[FeatureFlags.AggressiveMemoryCleanup])
        {
            Clean(MemoryCleaningMethod.All);
        }
        else if (Time.RealtimeSinceStartup - lastResourceUnload > CleaningInterval)
        {
            Clean(MemoryCleaningMethod.All & ~MemoryCleaningMethod.AssetBundle);
        }
    });

    protected virtual bool GetLockedState() => false;

    /// <summary>Offers ways to screens.</summary>
    /// <param name="targetName">The element that the menu opens at.</param>
    /// <param name="ways">What each is called, its icon, and where it leads.</param>
    protected IObservable<Unit> Open(string targetName, HorizontalAlignment alignment, params (string Label, string Icon, Func<IObservable<Unit>> Go)[] ways) =>
        Service.ShowPopupAsync(
            new CampFooterContextMenuSceneArgs(targetName, alignment)
            {
                Items = Array.ConvertAll(ways, way => new CampFooterShortcut(way.Label, way.Icon, () => GoLit(way.Go).Subscribe())),
            });

    /// <summary>Lights this button on the way, for screens that keep what is lit. The present one may keep the player, though.</summary>
    protected IObservable<Unit> GoLit(Func<IObservable<Unit>> way)
    {
        Footer.Instance.SetHighlight(TopLevelScene);
        return way().Ensure(Footer.Instance.LightButtonOfScene);
    }

    private void Clean(MemoryCleaningMethod methods)
    {
        MemoryCleaning.Clean(methods);
        lastResourceUnload = (float)Time.RealtimeSinceStartup;
    }
}
