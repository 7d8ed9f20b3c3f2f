namespace Engine;

/// <summary>
/// Plays a controller on its object and all below it. What code asks for is done in the order of asking, in the next frame
/// in which the animator runs, and the ways to other states are tested after each change of a parameter.
/// When its object is switched off, it forgets everything and begins anew with the next activation.
/// </summary>
public sealed class Animator : Behaviour
{
    private readonly Queue<AnimatorRequest> requests = new();
    private ControllerPlayer? player;
    private ClipMixer? mixer;

    /// <summary>Setting one, even the same, starts at its default states.</summary>
    [Stored]
    public AnimatorController? Controller
    {
        get;
        set
        {
            field = value;
            mixer?.Forget();
            player?.Reset();
            player = null;
            if (IsRunning)
            {
                Player?.Start();
            }
        }
    }

    /// <summary>0 stands still, 1 is natural.</summary>
    [Stored]
    public float Speed { get; set; } = 1;

    /// <summary>Goes on while the game's time stands still.</summary>
    [Stored]
    public bool UsesUnscaledTime { get; set; }

    /// <summary>Whether the animator runs or was only switched off itself. Until then it keeps what is asked of it.</summary>
    public bool IsInitialized { get; private set; }

    public IReadOnlyList<ControllerParameter> Parameters => Controller?.Parameters ?? [];

    /// <summary>The figure that moves with the animator, if there is one.</summary>
    private SkeletonAnimator? Figure => field = field.Alive() ?? SceneObject.GetComponentInParent<SkeletonAnimator>();

    private ControllerPlayer? Player => player ??= Controller is { } controller ? new(this, controller) : null;

    public void SetInteger(string name, int value) => Write(NameHash.Of(name), name, value);

    public void SetFloat(string name, float value) => Write(NameHash.Of(name), name, value);

    public void SetBool(string name, bool value) => Write(NameHash.Of(name), name, value ? 1 : 0);

    public void SetBool(int hash, bool value) => Write(hash, null, value ? 1 : 0);

    public void SetTrigger(string name) => Write(NameHash.Of(name), name, 1);

    public void SetTrigger(int hash) => Write(hash, null, 1);

    public void ResetTrigger(string name) => Write(NameHash.Of(name), name, 0);

    /// <summary>The value that was written last, whether or not the animator has dealt with it.</summary>
    public int GetInteger(string name) => (int)GetFloat(name);

    public float GetFloat(string name) => Player?.Read(NameHash.Of(name)) ?? 0;

    public bool GetBool(string name) => GetFloat(name) != 0;

    /// <summary>
    /// Goes to a state, by name or by its path. Without a time it leaves a state alone that plays already;
    /// with a time, a share of the clip's length, it starts there.
    /// </summary>
    public void Play(string state, int layer = -1, float normalizedTime = float.NegativeInfinity) =>
        requests.Enqueue(new(NameHash.Of(state), state, normalizedTime, layer));

    public void Play(int stateHash, int layer = -1, float normalizedTime = float.NegativeInfinity) =>
        requests.Enqueue(new(stateHash, null, normalizedTime, layer));

    public bool HasState(int layer, int stateHash) => Player is { } known && layer >= 0 && layer < known.Layers.Length && known.Layers[layer].Layer.Find(stateHash) is not null;

    /// <summary>The present state; before the first frame the one that it will start with.</summary>
    public StateInfo GetCurrentState(int layer = 0) => Player is { } known && layer < known.Layers.Length ? known.Layers[layer].Info : default;

    /// <summary>The number of a layer, or -1.</summary>
    public int GetLayerIndex(string name) => Player is { } known ? Array.FindIndex(known.Layers, layer => layer.Layer.Name == name) : -1;

    public void SetLayerWeight(int layer, float weight) => Player!.Layers[layer].Weight = weight;

    /// <summary>The animator's own behaviour of this class, if a state of its controller has one. A <see cref="StateWatch"/> is always there.</summary>
    public T? GetBehaviour<T>()
        where T : class => Player?.GetBehaviour<T>();

    /// <summary>Shows what plays now on something else, such as a figure.</summary>
    internal void MixInto(IClipMixer other) => player?.MixInto(other);

    internal void Tell(ClipEvent entry)
    {
        if (entry.IsCall)
        {
            MethodCalls.Call(SceneObject, entry);
        }
        else
        {
            Figure?.Hear(entry);
        }
    }

    /// <summary>Plays one frame.</summary>
    internal void Advance()
    {
        if (Player is not { } current)
        {
            return;
        }

        current.Start();
        current.Update((UsesUnscaledTime ? Time.UnscaledDeltaTime : Time.DeltaTime) * Speed, requests);
        if (current.IsPlaying && player == current)
        {
            Show(current);
        }
    }

    protected override void OnEnabled()
    {
        IsInitialized = true;
        Movement.Animators.Add(this);
    }

    protected override void OnDisabled()
    {
        Movement.Animators.Remove(this);
        player?.Stop();
        if (!SceneObject.ActiveInHierarchy)
        {
            IsInitialized = false;
            requests.Clear();
            player?.Reset();
            mixer?.Restore();
        }
    }

    private void Write(int hash, string? name, float value)
    {
        Player?.Note(hash, value);
        requests.Enqueue(new(hash, name, value));
    }

    private void Show(ControllerPlayer current)
    {
        mixer ??= new(SceneObject);
        mixer.Begin();
        current.MixInto(mixer);
        mixer.Apply();
    }
}
