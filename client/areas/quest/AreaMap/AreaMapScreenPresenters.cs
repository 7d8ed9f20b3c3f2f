/*
 * Binds the controls around the area map to their data and plays their entrances and exits. The
 * button and icon presenters subscribe in Initialize and hold the subscriptions in
 * LifetimeDisposables. UiAnimationPresenter takes no data: its two public methods share one flag,
 * which drops a call that repeats the last direction.
 */
using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;
using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Quest.Presenters.AreaMap;

/// <summary>Shows the difficulty on the button that changes it.</summary>
public sealed class DifficultyChangeButtonPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<QuestDifficulty?>>
{
    [Stored]
    public ImageElement Image { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public Sprite Normal { get; set; } = null!;

    [Stored]
    public Sprite Hard { get; set; } = null!;

    [Stored]
    public Sprite Extra { get; set; } = null!;

    /// <summary>
    /// A null difficulty, as before the first place is set, shows the Normal sprite.
    /// </summary>
    public override void Initialize(IReadOnlyReactiveProperty<QuestDifficulty?> argument, SceneSharedParameters sceneShared) => argument
        .Select(difficulty => difficulty switch { QuestDifficulty.Hard => Hard, QuestDifficulty.Extra => Extra, _ => Normal })
        .SubscribeToImage(Image)
        .AddTo(LifetimeDisposables);
}

public sealed class EventIconsPresenter : RowListPresenter<EventIcon, EventIconPresenter>;

public sealed class EventIconPresenter : SolvanePresenterBase<EventIcon>
{
    [Stored]
    public ImageElement IconImage { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    public override void Initialize(EventIcon argument, SceneSharedParameters sceneShared)
    {
        NameText.Text = argument.Name;
        // The sprite arrives after the first layout, so the image has to be measured again when it
        // changes.
        argument.Icon.SubscribeToImage(IconImage, invalidateMeasureOnChange: true).AddTo(LifetimeDisposables);
        Button.SubscribeClick(sceneShared.CanUserInput, argument.NaviagteAsync).AddTo(LifetimeDisposables);
    }
}

/// <summary>Plays one set of animations when something comes and another when it goes, in turn.</summary>
public sealed class UiAnimationPresenter : ScriptComponent
{
    /// <summary>
    /// Starts as false, so a leave before the first enter plays nothing.
    /// </summary>
    private bool hasEntered;

    [Stored]
    public TriggerableAnimationBase[] EnterAnimations { get; set; } = [];

    [Stored]
    public TriggerableAnimationBase[] LeaveAnimations { get; set; } = [];

    public IObservable<Unit> PlayEnterAsync() => PlayAsync(true, EnterAnimations);

    public IObservable<Unit> PlayLeaveAsync() => PlayAsync(false, LeaveAnimations);

    private IObservable<Unit> PlayAsync(bool enters, TriggerableAnimationBase[] animations)
    {
        (var isDue, hasEntered) = (hasEntered != enters, enters);
        // Calling enter, enter, leave plays the first and the third; the second completes at once.
        // The flag turns when the method is called, not when the animations end, so a leave during
        // an enter is still due.
        return isDue ? Observable.WhenAll(Array.ConvertAll(animations, static animation => animation.Play())) : Observable.ReturnUnit();
    }
}
