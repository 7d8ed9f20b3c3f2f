namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>
/// Whether the kitchen may turn to something by itself. Who opens a screen or a popup over it has nothing to do for that:
/// the kitchen knows by itself when it is in view, and what it is busy with ends with the work.
/// </summary>
public sealed partial class CookingModel
{
    private readonly ReactiveProperty<Activity> activity = new(Activity.Idle);

    private enum Activity
    {
        Idle,

        /// <summary>The player is shown what has happened.</summary>
        Telling,

        /// <summary>The first thing that is told: the pot is eaten.</summary>
        Eating,

        /// <summary>The player goes on to another screen or popup.</summary>
        Leaving,

        /// <summary>The event's status leads the player away, until they have left.</summary>
        Closing,
    }

    /// <summary>The player stands at the pot, and nothing lies above it.</summary>
    public ReactiveProperty<bool> IsInView { get; } = new(false);

    /// <summary>The kitchen is in view and idle, so that the model may lead elsewhere by itself.</summary>
    public IReadOnlyReactiveProperty<bool> CanAutoNavigate => field ??=
        IsInView.CombineLatest(activity, static (isInView, activity) => isInView && activity == Activity.Idle).ToReadOnlyReactiveProperty();

    /// <summary>The player is being shown what has happened.</summary>
    public IReadOnlyReactiveProperty<bool> OnNoticePopup => field ??=
        activity.Select(static activity => activity is Activity.Telling or Activity.Eating).ToReadOnlyReactiveProperty();

    public bool OnNavigateToEatAnimation => activity.Value == Activity.Eating;

    /// <summary>Popups tell of it.</summary>
    public bool OnPopupInNavigation => activity.Value == Activity.Telling;

    /// <summary>The event's status leads the player away.</summary>
    public bool OnNavigateByEventStatus => activity.Value == Activity.Closing;

    private bool IsIdle => CanAutoNavigate.Value && !onSendPutInMaterials.Value;

    /// <summary>The player has gone to another screen, if only for a meal.</summary>
    public void LeaveStage()
    {
        IsInView.Value = false;
        ForgetAvatars();
        Finish(Activity.Closing, Activity.Idle);
    }

    /// <summary>The kitchen is busy until the work has ended, however it ends.</summary>
    private IObservable<T> During<T>(Activity busy, Func<IObservable<T>> work)
    {
        var before = activity.Value;
        activity.Value = busy;
        return work().Do(_ => Finish(busy, before)).Ensure(() => Finish(busy, before));
    }

    /// <summary>The event may have ended over it.</summary>
    private void Finish(Activity busy, Activity next)
    {
        if (activity.Value == busy)
        {
            activity.Value = next;
        }
    }
}
