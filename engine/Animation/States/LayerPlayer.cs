/*
 * Runs the states of one layer, frame by frame. EnterDefault or Play must come before TestWays and
 * Advance, which rely on a present state at the end of the list. Advance moves all states on,
 * tells behaviours and events, and then lets TakeWay look for a way; Take spends its triggers,
 * finds the target, and calls Exit and Enter. Behaviours and events may stop the player, so
 * IsPlaying is asked again after they are told.
 */
namespace Engine;

/// <summary>Plays one layer of a controller: the present state, and those that it fades out.</summary>
internal sealed class LayerPlayer(ControllerPlayer player, ControllerLayer layer, int index)
{
    /// <summary>How many states one frame may pass through.</summary>
    private const int MostSteps = 16;

    private readonly List<PlayingState> playing = [];
    /// <summary>
    /// Dropped states wait here for Enter to start them again, so nobody should keep one after
    /// Drop.
    /// </summary>
    private readonly Stack<PlayingState> spare = new();
    /// <summary>
    /// Parameter indexes of triggers that this layer has used. The player's values stay untouched;
    /// the trigger merely no longer holds here until ClearTriggers or Forget.
    /// </summary>
    private readonly HashSet<int> spentTriggers = [];

    public float Weight { get; set; } = layer.Weight;

    /// <summary>The oldest first; the last one is the present state. Empty before the first frame.</summary>
    public List<PlayingState> Playing => playing;

    public ControllerLayer Layer => layer;

    public StateInfo Info => playing.Count > 0 ? playing[^1].Info : new(layer.Root.Default.NameHash, layer.Root.Default.PathHash, 0, 0, false);

    public HashSet<int> SpentTriggers => spentTriggers;

    /// <summary>
    /// Behaviours are not told Exit here.
    /// </summary>
    public void Forget()
    {
        while (playing.Count > 0)
        {
            Drop(playing.Count - 1);
        }

        spentTriggers.Clear();
    }

    public void EnterDefault()
    {
        if (playing.Count == 0)
        {
            Enter(layer.Root.Default, 0, 0);
        }
    }

    /// <summary>Without a time, a state that plays already goes on.</summary>
    public void Play(ControllerState state, float normalizedTime)
    {
        // A time that isn't finite means none. Otherwise .5 in a clip of 2 seconds starts at
        // second 1; without a clip the length counts as 1.
        var isAlreadyThere = playing.Count > 0 && playing[^1].State == state;
        if (float.IsFinite(normalizedTime) || !isAlreadyThere)
        {
            var time = float.IsFinite(normalizedTime) ? normalizedTime * (player.ClipOf(state)?.Length ?? 1) : 0;
            Exit();
            Enter(state, time, 0);
        }
    }

    /// <summary>Takes the first way whose conditions hold.</summary>
    public void TestWays() => _ = TakeWay(out _);

    public void Advance(float delta)
    {
        for (var i = 0; i < playing.Count; i++)
        {
            playing[i].Advance(delta);
        }

        // Once the newest state has faded in fully, nothing of the older ones shows.
        while (playing.Count > 1 && playing[^1].Weight >= 1)
        {
            Drop(0);
        }

        var current = playing[^1];
        player.Tell(current.State.Behaviours, Moment.Update, current.Info, index);
        current.TellEvents(player.TellEvent);
        // Time left over after a way goes to the next state: if the moment passed .03 seconds ago,
        // the new state starts .03 seconds in and may itself be left at once. A way without
        // "after" leaves 0 and ends the loop. The limit stops circles of very short states.
        for (var step = 0; step < MostSteps && player.IsPlaying && TakeWay(out var left) && left > 0 && player.IsPlaying; step++)
        {
            playing[^1].Advance(left);
            playing[^1].TellEvents(player.TellEvent);
        }

        if (player.IsPlaying)
        {
            ReleaseDeadEnd(playing[^1]);
        }
    }

    public void ClearTriggers() => spentTriggers.Clear();

    private bool TakeWay(out float left)
    {
        var current = playing[^1];
        foreach (var way in layer.FromAny)
        {
            // A way to the present state needs a trigger, which is spent on use. A lasting
            // condition would restart the state again and again.
            if ((way.Target != current.State || way.UsesTrigger) && Holds(way, current, out left))
            {
                Take(way, left);
                return true;
            }
        }

        foreach (var way in current.State.Transitions)
        {
            if (Holds(way, current, out left))
            {
                Take(way, left);
                return true;
            }
        }

        left = 0;
        return false;
    }

    private bool Holds(ControllerTransition way, PlayingState current, out float left)
    {
        left = 0;
        foreach (var condition in way.Conditions)
        {
            if (!condition.Holds(player.Values) || (condition.IsTrigger && spentTriggers.Contains(condition.Parameter)))
            {
                return false;
            }
        }

        return way.After is not { } share || current.HasPassed(share, out left);
    }

    private void Take(ControllerTransition way, float left)
    {
        // Spent first, so that neither FindWayOut nor the next step can use the same trigger
        // again.
        Spend(way);
        var target = way.Target ?? FindWayOut(playing[^1].State.Machine, ref way);
        Exit();
        if (player.IsPlaying)
        {
            Enter(target, 0, way.Fade);
        }
    }

    private void Spend(ControllerTransition way)
    {
        foreach (var condition in way.Conditions)
        {
            if (condition.IsTrigger)
            {
                spentTriggers.Add(condition.Parameter);
            }
        }
    }

    /// <summary>Where a state leads that leaves its machine: onward from the machine, or back to the start.</summary>
    private ControllerState FindWayOut(ControllerMachine machine, ref ControllerTransition way)
    {
        // Climbs from the inner machine outwards and takes the first onward way that holds. If
        // that way has no target either, the search goes on from the parent; at the layer's root
        // it ends with the default state.
        for (var level = machine; level.Parent is not null; level = level.Parent)
        {
            foreach (var onward in level.Onward)
            {
                // "After" is ignored, since it would measure the clip of the state being left. The
                // chosen way replaces the caller's, so its fade applies.
                if (Holds(onward with { After = null }, playing[^1], out _))
                {
                    Spend(onward);
                    way = onward;
                    return onward.Target ?? FindWayOut(level.Parent, ref way);
                }
            }
        }

        return layer.Root.Default;
    }

    private void Exit()
    {
        if (playing.Count > 0 && !playing[^1].IsOver)
        {
            var former = playing[^1];
            // Set before telling, so that Exit is told once even if a behaviour calls back or a
            // dead end was released earlier.
            former.IsOver = true;
            player.Tell(former.State.Behaviours, Moment.Exit, former.Info, index);
        }
    }

    private void Enter(ControllerState state, float time, float fade)
    {
        var machine = playing.Count > 0 ? playing[^1].State.Machine : null;
        // Machines are left from the inside out, up to the first that holds the new state's
        // machine.
        for (var level = machine; level is not null && !level.Holds(state.Machine); level = level.Parent)
        {
            player.Tell(level.Behaviours, Moment.MachineExit, level.PathHash);
        }

        EnterMachine(state.Machine, machine);
        if (!player.IsPlaying)
        {
            return;
        }

        if (fade <= 0)
        {
            // Without a fade nothing may linger. The former machine was read above, before the
            // list is emptied.
            while (playing.Count > 0)
            {
                Drop(0);
            }
        }

        var clip = player.ClipOf(state);
        var next = spare.TryPop(out var used) ? used : new();
        // A random start overrides the given time, but only if there is a clip.
        next.Start(state, clip, state.StartsAnywhere && clip is not null ? Chance.Range(0, clip.Length) : time, fade);
        playing.Add(next);
        player.Tell(state.Behaviours, Moment.Enter, next.Info, index);
        if (player.IsPlaying)
        {
            next.TellEvents(player.TellEvent);
        }
    }

    /// <summary>Tells the machines that are entered, the outermost first. The layer itself is none.</summary>
    private void EnterMachine(ControllerMachine machine, ControllerMachine? from)
    {
        if (machine.Parent is not null && !machine.Holds(from))
        {
            EnterMachine(machine.Parent, from);
            player.Tell(machine.Behaviours, Moment.MachineEnter, machine.PathHash);
        }
    }

    private void Drop(int place)
    {
        spare.Push(playing[place]);
        playing.RemoveAt(place);
    }

    /// <summary>A clip that ends in a state without a way out is over for all who wait for it, though its last picture stays.</summary>
    private void ReleaseDeadEnd(PlayingState current)
    {
        if (current.IsOver || current.State.HasWayOut || current.State.IsFinal || current.Clip is not { IsLooping: false } clip || current.Time < clip.Length)
        {
            return;
        }

        if (!current.State.IsDeadEndReported)
        {
            // Kept on the state itself, so the warning comes once for all players that share it.
            current.State.IsDeadEndReported = true;
            Log.Warning(current.State.Node.Error($"The state '{current.State.Name}' ended, and nothing leads out of it.").Message);
        }

        // The state stays in the list, which keeps its last picture.
        Exit();
    }
}
