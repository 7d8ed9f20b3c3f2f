namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>
/// Whether the kitchen may turn to something by itself. Who opens a screen or a popup over it has nothing to do for that:
/// the kitchen knows by itself when it is in view, and what it is busy with ends with the work.
/// </summary>
public sealed partial class CookingModel
{
    private readonly ReactiveProperty<Activity> activity = new(Activity.Idle);

    /// <summary>Several may go on at once.</summary>
    [Flags]
    private enum Activity
    {
        Idle = 0,

        /// <summary>The player is shown what has happened.</summary>
        Telling = 1,

        /// <summary>The first thing that is told: the pot is eaten.</summary>
        Eating = 2,

        /// <summary>The player goes on to another screen or popup.</summary>
        Leaving = 4,

        /// <summary>The event's status leads the player away, until they have left.</summary>
        Closing = 8,
    }

    /// <summary>The player stands at the pot, and nothing lies above it.</summary>
    public ReactiveProperty<bool> IsInView { get; } = new(false);

    /// <summary>The kitchen is in view and idle, so that the model may lead elsewhere by itself.</summary>
    public IReadOnlyReactiveProperty<bool> CanAutoNavigate => field ??=
        IsInView.CombineLatest(activity, static (isInView, activity) => isInView && activity == Activity.Idle).ToReadOnlyReactiveProperty();

    /// <summary>The player is being shown what has happened.</summary>
    public IReadOnlyReactiveProperty<bool> OnNoticePopup => field ??=
        activity.Select(static activity => activity.HasFlag(Activity.Telling)).ToReadOnlyReactiveProperty();

    public bool OnNavigateToEatAnimation => activity.Value.HasFlag(Activity.Eating);

    /// <summary>Popups tell of it.</summary>
    public bool OnPopupInNavigation => OnNoticePopup.Value && !OnNavigateToEatAnimation;

    /// <summary>The event's status leads the player away.</summary>
    public bool OnNavigateByEventStatus => activity.Value.HasFlag(Activity.Closing);

    private bool IsIdle => CanAutoNavigate.Value && !onSendPutInMaterials.Value;

    /// <summary>The player is at the pot or reads about the event, be it below a popup.</summary>
    public bool IsInKitchen { get; set; }

    /// <summary>The player has gone to another screen, if only for a meal.</summary>
    public void LeaveStage()
    {
        IsInView.Value = false;
        ForgetAvatars();
        LeaveKitchen();
    }

    public void LeaveKitchen()
    {
        IsInKitchen = false;
        activity.Value &= ~Activity.Closing;
    }

    /// <summary>The kitchen is busy until the work has ended, however it ends.</summary>
    private IObservable<T> During<T>(Activity busy, Func<IObservable<T>> work)
    {
        activity.Value |= busy;
        return EndWithValue(work(), () => activity.Value &= ~busy);
    }

    /// <summary>Whoever goes on with the value may begin the same again, so the end is noted before, and once.</summary>
    private static IObservable<T> EndWithValue<T>(IObservable<T> work, Action end)
    {
        var isOver = false;
        return work.Do(_ => End()).Ensure(End);

        void End()
        {
            if (!isOver)
            {
                isOver = true;
                end();
            }
        }
    }
}
