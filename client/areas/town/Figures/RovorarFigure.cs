/*
 * Puts the trader on the town screen and plays his idle animations. RovorarFigure supplies the
 * model and creates the RovorarAction, whose DoAction turns an ActionName into a state name and
 * reports the end and each round through callbacks.
 */
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>The trader of the town.</summary>
public sealed class RovorarFigure : SpineFigure
{
    [Stored]
    public SkeletonAnimator SpineModel { get; private set; } = null!;

    /// <summary>
    /// Null until CreateAction has run, so use it only after that.
    /// </summary>
    public RovorarAction RovorarAction { get; private set; } = null!;

    public IObservable<Unit> Initialize() => InitializeCore(false);

    /// <summary>
    /// At work he is sorted at 300, otherwise at 340.
    /// </summary>
    public void ResetSortingOrder(bool isWork) => SortingOrder = isWork ? 300 : 340;

    protected override IObservable<SceneObject> GetModelInstanceAsync() => Observable.Return(SpineModel.SceneObject);

    protected override IAnimatorAction CreateAction() => RovorarAction = new(Animator!);
}

/// <summary>What the trader does while nobody needs him.</summary>
public sealed class RovorarAction(Animator animator) : SpineAction(animator)
{
    /// <summary>
    /// Indexed by the numbers of ActionName, so both orders must change together: FlipLoopStart is
    /// 2 and gives "ac_soroban_start".
    /// </summary>
    private static readonly string[] stateNames = ["ac_flehmen", "ac_soroban", "ac_soroban_start", "ac_soroban_loop", "ac_soroban_end"];

    public enum ActionName
    {
        Surprised = 0,
        Flip = 1,
        FlipLoopStart = 2,
        FlopLooping = 3,
        FlipLoopEnd = 4,
    }

    public VoicePlayer VoicePlayer { get; } = new();

    /// <summary>
    /// A number outside the table gives an empty name and no exception.
    /// </summary>
    public static string GetTriggerName(ActionName name) => stateNames.ElementAtOrDefault((int)name) ?? "";

    /// <param name="loopActionHandler">Gets the number of rounds after each one.</param>
    public void DoAction(ActionName actionName, Action? completeHandler = null, Action<int>? loopActionHandler = null) => PlayAction(
        GetTriggerName(actionName),
        updateAction: true,
        Observer.Create<Unit>(_ => completeHandler?.Invoke()),
        Observer.Create<int>(round => loopActionHandler?.Invoke(round)));
}
