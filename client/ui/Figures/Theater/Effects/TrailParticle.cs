namespace Solvane.Quorin.Features.Spectacle.Creation;

/// <summary>Hangs a trail on each particle of the system beside it, which must keep them in its own space.</summary>
[RequiresComponent(typeof(ParticleSystem))]
public sealed class TrailParticle : ScriptComponent
{
    private ParticleSystem system = null!;
    private TrailRenderer[] trails = [];

    [Stored]
    public SceneObject trailObj { get; set; } = null!;

    /// <summary>A longer jump means that the trail has passed to another particle.</summary>
    [Stored]
    public float maxDistance { get; set; } = 2;

    [Stored]
    public float randomRadius { get; set; } = 0.01f;

    protected override void OnStart()
    {
        system = GetComponent<ParticleSystem>()!;
        trails = [.. Enumerable.Range(0, system.MaxCount).Select(_ => trailObj.Copy(Transform).GetComponent<TrailRenderer>()!)];
    }

    protected override void OnLateUpdate()
    {
        var particles = system.Particles;
        for (var i = 0; i < Math.Min(particles.Length, trails.Length); i++)
        {
            if (Vector3.Distance(particles[i].Position, trails[i].Transform.LocalPosition) >= maxDistance)
            {
                trails[i].Clear();
            }

            trails[i].Transform.LocalPosition = particles[i].Position + Jitter.Within(randomRadius);
        }
    }
}

/// <summary>Lets the trail beside it show only inside a rectangle.</summary>
[RequiresComponent(typeof(TrailRenderer))]
public sealed class TrailParticleSwitch : ScriptComponent
{
    private TrailRenderer trail = null!;
    private float originalWidth;

    [Stored]
    public float limitHighX { get; set; } = 3;

    [Stored]
    public float limitLowX { get; set; } = 1;

    [Stored]
    public float limitHighY { get; set; } = 3;

    [Stored]
    public float limitLowY { get; set; } = 1;

    protected override void OnStart() => originalWidth = (trail = GetComponent<TrailRenderer>()!).StartWidth;

    protected override void OnUpdate()
    {
        var place = Transform.LocalPosition;
        trail.StartWidth = place.X > limitLowX && place.X < limitHighX && place.Y > limitLowY && place.Y < limitHighY ? originalWidth : 0;
    }
}
