namespace Engine;

/// <summary>The part of each frame in which things move by themselves.</summary>
internal static class Movement
{
    static Movement()
    {
        Loop.Add(FramePhase.Animation, static () => Animators.Run(static animator => animator.Advance()));
        Loop.Add(FramePhase.Animation, static () => ClipPlayers.Run(static player => player.Advance()));
        Loop.Add(FramePhase.Animation, static () => Skeletons.Run(static driver => driver.Advance(Time.DeltaTime)));

        // After late updates, since particles and trails start where things stand at the end of the frame.
        Loop.Add(FramePhase.LateUpdate, static () => Particles.Run(static system => system.Advance()));
        Loop.Add(FramePhase.LateUpdate, static () => Trails.Run(static trail => trail.Follow()));
    }

    public static Crowd<Animator> Animators { get; } = new();

    public static Crowd<ClipPlayer> ClipPlayers { get; } = new();

    public static Crowd<SkeletonDriver> Skeletons { get; } = new();

    public static Crowd<ParticleSystem> Particles { get; } = new();

    public static Crowd<TrailRenderer> Trails { get; } = new();

    /// <summary>Running components that take their turn once a frame. They may come and go meanwhile.</summary>
    internal sealed class Crowd<T>
        where T : Component
    {
        private readonly List<T> members = [];

        public void Add(T member) => members.Add(member);

        public void Remove(T member) => members.Remove(member);

        public void Run(Action<T> turn)
        {
            if (members.Count == 0)
            {
                return;
            }

            using var snapshot = Scratch<T>.Rent();
            snapshot.Items.AddRange(members);
            foreach (var member in snapshot.Items)
            {
                if (!member.IsRunning)
                {
                    continue;
                }

                try
                {
                    turn(member);
                }
                catch (Exception exception)
                {
                    Log.Exception(exception, member);
                }
            }
        }
    }
}
