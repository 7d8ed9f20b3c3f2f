/*
 * Runs the layers of one controller for one animator and hands the clips they play to a mixer.
 * Each frame the animator calls Start, then Update, which enters default states, carries out the
 * queued requests in order and moves the layers on; MixInto then only reads the result. Parameters
 * are held twice: a write reaches the wanted values at once, but the values that transitions test
 * change only when its request is carried out. Since a told behaviour can stop the player midway,
 * IsPlaying is tested again before each layer, request and call.
 */
namespace Engine;

internal enum Moment
{
    Enter,
    Update,
    Exit,
    MachineEnter,
    MachineExit,
}

/// <summary>Plays a controller for one animator. Whatever it tells may stop it, by replacing the controller or switching the object off.</summary>
internal sealed class ControllerPlayer
{
    private readonly Animator animator;
    /// <summary>
    /// From a parameter's hash to its position, which is the same in Values, wanted and the
    /// controller's list.
    /// </summary>
    private readonly Dictionary<int, int> parameterIndex = [];
    /// <summary>
    /// From a controller's behaviour to this player's copy of it, so that animators with the same
    /// controller don't share a behaviour's fields.
    /// </summary>
    private readonly Dictionary<StateBehaviour, StateBehaviour> behaviours = [];
    /// <summary>
    /// Hashes already warned about, so that a request repeated every frame is logged once. Reset
    /// leaves them.
    /// </summary>
    private readonly HashSet<int> reported = [];
    private readonly StateWatch watch = new();
    private readonly float[] wanted;

    public ControllerPlayer(Animator animator, AnimatorController controller)
    {
        this.animator = animator;
        Controller = controller;
        Values = new float[controller.Parameters.Count];
        wanted = new float[Values.Length];
        for (var i = 0; i < Values.Length; i++)
        {
            parameterIndex[controller.Parameters[i].Hash] = i;
        }

        // The layers receive a player that isn't finished: Values has its length by now but holds
        // zeros until ResetValues runs.
        Layers = [.. controller.AllLayers.Select((layer, index) => new LayerPlayer(this, layer, index))];
        TellEvent = entry => animator.Tell(entry);
        ResetValues();
    }

    public AnimatorController Controller { get; }

    /// <summary>False from the moment the animator stops this player; nothing more may be told then.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>What transitions compare with. Code reads the last written ones instead.</summary>
    public float[] Values { get; }

    public LayerPlayer[] Layers { get; }

    public Action<ClipEvent> TellEvent { get; }

    public AnimationClip? ClipOf(ControllerState state) => Controller.ClipOf(state);

    /// <summary>
    /// Called every frame, so it must do no more than this. After Stop the layers go on from where
    /// they stood; after Reset they have forgotten it.
    /// </summary>
    public void Start() => IsPlaying = true;

    /// <summary>Stands still until the next start, which begins at the default states.</summary>
    public void Reset()
    {
        IsPlaying = false;
        ResetValues();
        foreach (var layer in Layers)
        {
            layer.Forget();
        }
    }

    public void Stop() => IsPlaying = false;

    public void Update(float delta, Queue<AnimatorRequest> requests)
    {
        foreach (var layer in Layers)
        {
            if (IsPlaying)
            {
                layer.EnterDefault();
            }
        }

        // Behaviours may ask for more while this runs; what can't end today goes on tomorrow.
        for (var left = requests.Count + 64; IsPlaying && left > 0 && requests.TryDequeue(out var request); left--)
        {
            // With 3 requests waiting, at most 67 are done in this frame; the rest stay queued in
            // their order.
            Do(request);
        }

        // After the requests, so a state asked for in this frame already moves on by delta.
        foreach (var layer in Layers)
        {
            if (IsPlaying)
            {
                layer.Advance(delta);
            }
        }

        UseUpTriggers();
    }

    /// <summary>Shows what all layers play now.</summary>
    public void MixInto(IClipMixer mixer)
    {
        foreach (var layer in Layers)
        {
            // A layer without weight is left out of the picture only; Update still advances it.
            if (layer.Weight > 0)
            {
                mixer.BeginLayer();
                foreach (var state in layer.Playing)
                {
                    if (state.Clip is { } clip)
                    {
                        mixer.Mix(clip, clip.Wrap(state.Time), state.Weight);
                    }
                }

                mixer.EndLayer(layer.Weight);
            }
        }
    }

    /// <summary>Keeps what code wrote, for reading it back before the next frame.</summary>
    public void Note(int hash, float value)
    {
        // An unknown hash is passed over silently here, as the warning comes when its request
        // reaches Do.
        if (parameterIndex.TryGetValue(hash, out var index))
        {
            wanted[index] = value;
        }
    }

    public float Read(int hash) => parameterIndex.TryGetValue(hash, out var index) ? wanted[index] : 0;

    public T? GetBehaviour<T>()
        where T : class
    {
        // Comes first, so asking for a base class that the watch shares gives the watch and not a
        // behaviour of the controller.
        if (watch is T own)
        {
            return own;
        }

        foreach (var template in Controller.AllLayers.SelectMany(layer => layer.Behaviours))
        {
            // Makes the copy if there is none yet, so the caller gets the very object that is told
            // later.
            if (OwnOf(template) is T found)
            {
                return found;
            }
        }

        return null;
    }

    public void Tell(StateBehaviour[] templates, Moment moment, StateInfo state, int layer)
    {
        Tell(watch, moment, state, layer);
        foreach (var template in templates)
        {
            Tell(OwnOf(template), moment, state, layer);
        }
    }

    public void Tell(StateBehaviour[] templates, Moment moment, int machine)
    {
        // The machine's hash travels as the FullPathHash of an otherwise empty state; the layer is
        // a filler that machine moments don't pass on.
        Tell(watch, moment, new(0, machine, 0, 0, false), 0);
        foreach (var template in templates)
        {
            Tell(OwnOf(template), moment, new(0, machine, 0, 0, false), 0);
        }
    }

    private void Tell(StateBehaviour behaviour, Moment moment, StateInfo state, int layer)
    {
        if (!IsPlaying)
        {
            return;
        }

        // A behaviour that throws is logged, and the others still get their turn.
        try
        {
            switch (moment)
            {
                case Moment.Enter: behaviour.OnStateEnter(animator, state, layer); break;
                case Moment.Update: behaviour.OnStateUpdate(animator, state, layer); break;
                case Moment.Exit: behaviour.OnStateExit(animator, state, layer); break;
                case Moment.MachineEnter: behaviour.OnStateMachineEnter(animator, state.FullPathHash); break;
                case Moment.MachineExit: behaviour.OnStateMachineExit(animator, state.FullPathHash); break;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, animator);
        }
    }

    private StateBehaviour OwnOf(StateBehaviour template)
    {
        if (!behaviours.TryGetValue(template, out var own))
        {
            behaviours.Add(template, own = Copier.CopyRecord(template));
        }

        return own;
    }

    private void Do(AnimatorRequest request)
    {
        if (request.IsPlay)
        {
            Play(request);
        }
        else if (parameterIndex.TryGetValue(request.Hash, out var index))
        {
            // Each write is tested by itself: if a flag is set to 1 and then to 0 in one frame,
            // the layers still see the 1 first.
            Values[index] = request.Value;
            foreach (var layer in Layers)
            {
                if (IsPlaying)
                {
                    layer.TestWays();
                }
            }

            // Only after all layers have tested, so that one trigger can move several of them.
            UseUpTriggers();
        }
        else
        {
            ReportMissing(request, "parameter");
        }
    }

    private void Play(AnimatorRequest request)
    {
        foreach (var layer in Layers)
        {
            // A negative layer, such as the default -1, means the first layer that knows the
            // state.
            if ((request.Layer < 0 || request.Layer == Array.IndexOf(Layers, layer)) && layer.Layer.Find(request.Hash) is { } state)
            {
                layer.Play(state, request.Value);
                return;
            }
        }

        ReportMissing(request, "state");
    }

    private void ReportMissing(AnimatorRequest request, string kind)
    {
        if (reported.Add(request.Hash))
        {
            Log.Warning($"{Controller.Name} has no {kind} '{request.Name ?? request.Hash.ToString()}'.", animator);
        }
    }

    private void UseUpTriggers()
    {
        foreach (var layer in Layers)
        {
            foreach (var trigger in layer.SpentTriggers)
            {
                // Only the tested value falls back to 0; Read still gives what code wrote last.
                Values[trigger] = 0;
            }

            layer.ClearTriggers();
        }
    }

    private void ResetValues()
    {
        for (var i = 0; i < Values.Length; i++)
        {
            Values[i] = wanted[i] = Controller.Parameters[i].Default;
        }
    }
}
