/*
 * Shows the helper in the town and decides what it does at a gathering place, when tapped and when
 * dragged. SupriFigure supplies the model and creates the SupriAction. There, most calls go
 * through Play, which looks up state and voice, to PlayAction, which records the goal and the
 * occupation before it drives the animator. TapAction relies on both records: the occupation
 * selects the reaction, and the goal tells whether that reaction is still the latest order when it
 * ends.
 */
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>The helper at the town's gathering places.</summary>
public sealed class SupriFigure : SpineFigure
{
    private const float Size = 2.2f;

    [Stored]
    public SkeletonAnimator SpineModel { get; private set; } = null!;

    /// <summary>
    /// Null until CreateAction has run.
    /// </summary>
    public SupriAction SupriAction { get; private set; } = null!;

    public IObservable<Unit> Initialize()
    {
        SetScale(Size);
        return InitializeCore(false);
    }

    /// <summary>
    /// At work the helper is sorted at 300, otherwise at 680.
    /// </summary>
    public void ResetSortingOrder(bool isWork) => SortingOrder = isWork ? 300 : 680;

    protected override IObservable<SceneObject> GetModelInstanceAsync() => Observable.Return(SpineModel.SceneObject);

    protected override IAnimatorAction CreateAction() => SupriAction = new(Animator!);
}

/// <summary>The helper sleeps, meditates or works, and minds being tapped or carried about.</summary>
public sealed class SupriAction(Animator animator) : SpineAction(animator)
{
    /// <summary>
    /// Each ActionName needs an entry, since Play and GetActionName index this table and a missing
    /// key throws. State names must stay unique, because the lookup by state takes the first match.
    /// A null voice means that the action is silent.
    /// </summary>
    private static readonly Dictionary<ActionName, (string State, string? Voice)> actions = new()
    {
        [ActionName.WaitSleep] = ("wait_sleep", "spv_002"),
        [ActionName.TapSleep] = ("wait_sleep_tap_01", "spv_007"),
        [ActionName.WaitMediate] = ("wait_mediate", "spv_003"),
        [ActionName.TapMediate] = ("wait_mediate_tap_01", "spv_008"),
        [ActionName.ActionMine] = ("action_mine", null),
        [ActionName.ActionRemain] = ("action_remain", null),
        [ActionName.ActionForest] = ("action_forest", null),
        [ActionName.ActionLakeside] = ("action_lakeside", null),
        [ActionName.KeireiBegin] = ("keirei_begin", "spv_001"),
        [ActionName.LandingAll] = ("landing_all", "spv_005"),
        [ActionName.Tsumamare] = ("tsumamare", "spv_004"),
        [ActionName.TapActionMine01] = ("act_mine_tap_01", "spv_009"),
        [ActionName.TapActionMine02] = ("act_mine_tap_02", "spv_010"),
        [ActionName.TapActionRemain01] = ("act_remain_tap_01", "spv_011"),
        [ActionName.TapActionRemain02] = ("act_remain_tap_02", "spv_012"),
        [ActionName.TapActionRemain03] = ("act_remain_tap_03", null),
        [ActionName.TapActionLakeside01] = ("act_lakeside_tap_01", "spv_015"),
        [ActionName.TapActionLakeside02] = ("act_lakeside_tap_02", "spv_015"),
        [ActionName.TapActionLakeside03] = ("act_lakeside_tap_03", null),
        [ActionName.TapActionForest01] = ("act_forest_tap_01", "spv_013"),
        [ActionName.TapActionForest02] = ("act_forest_tap_02", "spv_014"),
        [ActionName.TapActionForest03] = ("act_forest_tap_03", null),
        [ActionName.Walk] = ("walk", null),
    };

    /// <summary>
    /// The keys are the actions that PlayAction remembers as an occupation. A new key makes its
    /// action respond to taps, and its list must hold at least one reaction to choose from.
    /// </summary>
    private static readonly Dictionary<ActionName, ActionName[]> tapReactions = new()
    {
        [ActionName.WaitSleep] = [ActionName.TapSleep],
        [ActionName.WaitMediate] = [ActionName.TapMediate],
        [ActionName.ActionMine] = [ActionName.TapActionMine01, ActionName.TapActionMine02],
        [ActionName.ActionRemain] = [ActionName.TapActionRemain01, ActionName.TapActionRemain02],
        [ActionName.ActionLakeside] = [ActionName.TapActionLakeside01, ActionName.TapActionLakeside02],
        [ActionName.ActionForest] = [ActionName.TapActionForest01, ActionName.TapActionForest02],
    };

    /// <summary>The last thing it did that a tap can disturb.</summary>
    private ActionName? occupation;

    /// <summary>The state that it was last sent to.</summary>
    private string? goal;

    public enum ActionName
    {
        WaitSleep,
        TapSleep,
        WaitMediate,
        TapMediate,
        ActionMine,
        ActionRemain,
        ActionForest,
        ActionLakeside,
        KeireiBegin,
        LandingAll,
        Tsumamare,
        TapActionMine01,
        TapActionMine02,
        TapActionRemain01,
        TapActionRemain02,
        TapActionRemain03,
        TapActionLakeside01,
        TapActionLakeside02,
        TapActionLakeside03,
        TapActionForest01,
        TapActionForest02,
        TapActionForest03,
        Walk,
    }

    public VoicePlayer VoicePlayer { get; } = new();

    public static string GetActionName(ActionName name) => actions[name].State;

    /// <summary>
    /// The reverse lookup searches the table and throws InvalidOperationException for a state that
    /// isn't in it.
    /// </summary>
    public static ActionName GetActionName(string value) => actions.First(entry => entry.Value.State == value).Key;

    /// <param name="forceWork">Otherwise it may as well sleep or meditate.</param>
    public void Action(GatherId gatherId, bool forceWork)
    {
        // Work comes last, so the forced branch can take the last element: for the mine the
        // choices are WaitSleep, WaitMediate and ActionMine. A place for which WorkAt gives
        // nothing leaves WaitMediate last.
        ActionName[] choices = [ActionName.WaitSleep, ActionName.WaitMediate, .. WorkAt(gatherId)];
        if (forceWork)
        {
            // Calls PlayAction directly, so no voice is looked up or played.
            PlayAction(GetActionName(choices[^1]), updateAction: true);
        }
        else
        {
            Play(choices.SampleOne());
        }
    }

    public void ReadyAction() => Play(ActionName.KeireiBegin);

    public void WalkAction() => Play(ActionName.Walk);

    public void DragAction() => Play(ActionName.Tsumamare);

    public void DropAction() => Play(ActionName.LandingAll);

    /// <summary>Who is caught idle goes to work afterwards, unless there is something else to do by then.</summary>
    public void TapAction(GatherId gatherId)
    {
        // Until a first occupation has been played there is nothing to disturb, and a tap has no
        // effect.
        if (occupation is not { } disturbed)
        {
            return;
        }

        var reaction = tapReactions[disturbed].SampleOne();
        var wasIdle = disturbed is ActionName.WaitSleep or ActionName.WaitMediate;
        // Only an idle helper gets an end observer. One that was already working plays its
        // reaction with nothing ordered afterwards.
        Play(reaction, wasIdle ? Observer.Create<Unit>(_ => GoToWork()) : null);

        void GoToWork()
        {
            // Any later order changes the goal. If the helper is tapped asleep and picked up
            // before "wait_sleep_tap_01" ends, the goal is "tsumamare" and it isn't sent to work.
            if (goal == GetActionName(reaction))
            {
                Action(gatherId, forceWork: true);
            }
        }
    }

    public override void PlayAction(string stateName, bool updateAction, IObserver<Unit>? actionEndObserver = null, IObserver<int>? loopCountObserver = null)
    {
        // Recorded even when the animator is inactive, so goal and occupation tell what was last
        // asked for. In that case the base isn't called and the observers aren't passed on.
        goal = stateName;
        // States that are no key of tapReactions keep the previous occupation: after "action_mine"
        // and then "act_mine_tap_01" it is still ActionMine, so a second tap works too. The cast
        // to a nullable type matters, because without it a failed search would give WaitSleep, the
        // enum's zero value.
        occupation = tapReactions.Keys.Cast<ActionName?>().FirstOrDefault(name => GetActionName(name!.Value) == stateName) ?? occupation;
        if (IsAnimatorActive())
        {
            base.PlayAction(stateName, updateAction, actionEndObserver, loopCountObserver);
        }
    }

    /// <summary>
    /// Gives an array, so that a place without work of its own adds nothing to the choices in
    /// Action.
    /// </summary>
    private static ActionName[] WorkAt(GatherId place) => place switch
    {
        GatherId.Mine => [ActionName.ActionMine],
        GatherId.Ruins => [ActionName.ActionRemain],
        GatherId.Forest => [ActionName.ActionForest],
        GatherId.Lakeside => [ActionName.ActionLakeside],
        _ => [],
    };

    private void Play(ActionName name, IObserver<Unit>? end = null)
    {
        var (state, voice) = actions[name];
        PlayAction(state, updateAction: true, end);
        if (voice is not null)
        {
            VoicePlayer.Play(voice);
        }
    }
}
