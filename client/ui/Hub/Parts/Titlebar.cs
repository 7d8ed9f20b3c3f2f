/*
 * Holds what the band with the screen's name shows, and decides whether it offers a way back. A
 * screen calls Show with its parameters, which fill the reactive properties before CommonPart
 * publishes the event that moves the band in. CanBack is worked out from the scene stack and the
 * current scene, and Back goes through the same observer as the hardware back button, but only
 * while CanBack is true.
 */
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Features.Input;

namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

/// <param name="Background">Null leaves the usual one.</param>
/// <param name="BackButton">Null leaves the usual one.</param>
/// <param name="ArticleId">The help for the screen, or 0.</param>
public readonly record struct TitlebarParameters(string? Title, Sprite? Background, Sprite? BackButton, int ArticleId, bool IsAtTop = false);

/// <summary>The band that names the screen and leads back from it.</summary>
public sealed class Titlebar : CommonPart
{
    private const int NormalTextSize = 24;
    private const int SmallTextSize = 19;

    private static readonly OncePerRun<Titlebar> Shared = new(static () => new());

    private readonly ReactiveProperty<Sprite?> backgroundOverride = new();
    private readonly ReactiveProperty<Sprite?> backButtonOverride = new();

    private Titlebar()
    {
        var service = NavigationService.Current;
        // The current count is sent at once, so a value can be formed before the stack first
        // changes. Places whose scene is a popup are dropped: while one is open, CanBack keeps the
        // answer for the screen beneath.
        CanBack = service.SceneStack.ObserveCountChanged(notifyCurrentCount: true)
            .CombineLatest(service.CurrentScene, static (count, scene) => (Count: count, Scene: scene))
            .Where(static place => place.Scene is not IPopup)
            .Select(place => MayGoBack(place.Count, place.Scene))
            .ToReadOnlyReactiveProperty();
        // IsSmallText can be used here because property initializers run before the constructor's
        // body. The size is 19 for small text and 24 otherwise.
        TextSize = IsSmallText.Select(static isSmall => isSmall ? SmallTextSize : NormalTextSize).ToReadOnlyReactiveProperty();
    }

    public static Titlebar Instance => Shared.Value;

    public ReactiveProperty<string?> Title { get; } = new();

    public IReadOnlyReactiveProperty<Sprite?> Background => backgroundOverride;

    public IReadOnlyReactiveProperty<Sprite?> BackButton => backButtonOverride;

    /// <summary>Whether there is a way back.</summary>
    public ReadOnlyReactiveProperty<bool> CanBack { get; }

    /// <summary>On screens without a header it takes the header's place.</summary>
    public ReactiveProperty<bool> IsAtTop { get; } = new(false);

    /// <summary>For long titles.</summary>
    public ReactiveProperty<bool> IsSmallText { get; } = new(false);

    public ReadOnlyReactiveProperty<int> TextSize { get; }

    public ReactiveProperty<int> ArticleId { get; } = new(0);

    /// <summary>The map, which is left by its own buttons, and the popups above it.</summary>
    public string[] ForceHiddenTitlebarBackButtonScenes =>
        [SceneNames.QuestAreaMap, SceneNames.QuestDifficultySelectionPopup, SceneNames.QuestAreaTreasurePopup, SceneNames.QuestFirstRewardPopup];

    protected override CommonPartEventSource ShowEventSource => CommonPartEventSource.ShowTitlebar;

    protected override CommonPartEventSource HideEventSource => CommonPartEventSource.HideTitlebar;

    /// <summary>
    /// Each parameter overwrites what the last screen left, nulls included, so no title, sprite or
    /// article is carried over. This happens even if the band is already in and the inherited Show
    /// has nothing to animate.
    /// </summary>
    public IObservable<Unit> Show(TitlebarParameters parameters, NavigationOptions navigationOptions)
    {
        Title.Value = parameters.Title;
        backgroundOverride.Value = parameters.Background;
        SetBackButtonSprite(parameters.BackButton);
        ArticleId.Value = parameters.ArticleId;
        IsAtTop.Value = parameters.IsAtTop;
        return Show(navigationOptions);
    }

    /// <summary>
    /// Can be called while the band is showing, to change only this sprite. The next Show with
    /// parameters replaces it again.
    /// </summary>
    public void SetBackButtonSprite(Sprite? sprite) => backButtonOverride.Value = sprite;

    /// <summary>
    /// Without a way back it still yields one value and completes, so callers can chain on it
    /// either way.
    /// </summary>
    public IObservable<Unit> Back() => CanBack.Value ? HardwareBackButtonObserver.GoBackAsync(GlobalBackType.TitleBar) : Observable.ReturnUnit();

    /// <summary>
    /// The listed scenes refuse first, however deep the stack: QuestAreaMap with three scenes below
    /// gives false. Otherwise one stacked scene is enough, and with an empty stack only a camp
    /// scene that sets CanGlobalBackIfEmptySceneStack gives true. A null scene is judged by the
    /// stack alone.
    /// </summary>
    private bool MayGoBack(int stackCount, TalmetSceneBase? current) =>
        !ForceHiddenTitlebarBackButtonScenes.Contains(current?.SceneName)
        && (stackCount > 0 || current is CampSceneBase { CanGlobalBackIfEmptySceneStack: true });
}
