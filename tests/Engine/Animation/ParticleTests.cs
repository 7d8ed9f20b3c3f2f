/*
 * Checks that a particle system emits, ages, loops, pauses and ends as its settings say, and that
 * gradients and ranges are read from text. Each test sets up a stopped system on the shared
 * emitter object through Create, adds its bursts and moves time with Loop.Step or Simulate.
 * Dispose destroys the emitter after each test.
 */
namespace Engine.Tests;

public sealed class ParticleTests : IDisposable
{
    private readonly SceneObject item = new("emitter");

    public void Dispose() => EngineObject.DestroyImmediate(item);

    [Fact]
    public void A_burst_and_a_stream_fly_and_end()
    {
        var system = Create(duration: 1, lifetime: 0.5f);
        system.Rate = 10;
        system.Bursts.Add(new() { Count = 5, Times = 2, Interval = 0.5f });
        system.Play();
        // Moved after Play but before the first step: particles must start where the emitter is
        // when they are emitted, not where it was at Play.
        item.Transform.Position = new(7, 0, 0);
        Loop.Step(0.2f);
        // The first burst gives 5 and the stream 0.2 * 10 = 2.
        Assert.Equal(7, system.Count);
        Assert.All(system.Particles.ToArray(), particle => Assert.Equal(7, particle.Position.X));

        Loop.Step(0.35f);
        // At 0.55 the stream has added 3 and the second burst, due at 0.5, has added 5. The first
        // 7 still count although they live 0.5, so their age doesn't include the whole step in
        // which they were born.
        Assert.Equal(7 + 3 + 5, system.Count);
        Loop.Step(0.6f);
        // Emission ended at 1, but the system counts as playing until its last particle is gone.
        Assert.True(system.IsPlaying);
        Loop.Step(0.6f);
        Assert.Equal((0, false, false), (system.Count, system.IsPlaying, system.HasParticles()));
    }

    [Fact]
    public void A_loop_goes_on_until_it_is_stopped_and_what_flies_lives_on()
    {
        var system = Create(duration: 0.5f, lifetime: 10);
        system.IsLooping = true;
        system.Bursts.Add(new() { Count = 1 });
        system.Play();
        for (var i = 0; i < 10; i++)
        {
            Loop.Step(0.2f);
        }

        // Bursts fall at 0, 0.5, 1 and 1.5. Ten steps of 0.2 end at about 2, where rounding
        // decides whether a fifth is due, hence the tolerance of 1.
        Assert.Equal(4, system.Count, 1f);
        system.Stop();
        Loop.Step(0.2f);
        Assert.Equal((false, true), (system.IsPlaying, system.HasParticles()));
        system.Clear();
        Assert.False(system.HasParticles());
    }

    [Fact]
    public void Moving_on_by_hand_makes_the_system_wait_for_the_next_time()
    {
        var system = Create(duration: 10, lifetime: 10);
        system.Bursts.Add(new() { Count = 1 });
        system.StartSpeed = 1;
        system.Shape = EmitterShape.Point;
        system.Play();
        // A step without length lets the burst out, so that the next call moves the particle for a
        // whole second.
        system.Simulate(0);
        system.Simulate(1);
        Loop.Step(5);
        // The 5 seconds of the loop change nothing after Simulate; Play hands the system back to
        // the loop.
        Assert.Equal(1, system.Particles[0].Position.Y, 0.001f);

        system.Play();
        Loop.Step(1);
        Assert.Equal(2, system.Particles[0].Position.Y, 0.001f);
    }

    [Fact]
    public void Children_play_along_unless_told_otherwise()
    {
        var system = Create(duration: 1, lifetime: 1);
        var child = new SceneObject("child");
        child.Transform.SetParent(item.Transform);
        var below = child.AddComponent<ParticleSystem>();
        below.Stop();
        system.Play(withChildren: false);
        Assert.False(below.IsPlaying);
        system.Play();
        Assert.True(below.IsPlaying);
        system.Pause();
        Assert.False(below.IsPlaying);
    }

    [Fact]
    public void Values_over_time_are_read_from_text()
    {
        var gradient = ColorGradient.Parse("0: #FFFFFF; 1: #FFFFFF00");
        Assert.Equal(new Color(1, 1, 1, 0.5f), gradient.Evaluate(0.5f));
        Assert.Equal(Color.White, new ColorGradient().Evaluate(0.3f));
        Assert.Equal(new NumberRange(1, 3), NumberRange.Parse("1, 3"));
        Assert.Throws<FormatException>(() => ColorGradient.Parse("0: red"));
    }

    private ParticleSystem Create(float duration, float lifetime)
    {
        var system = item.AddComponent<ParticleSystem>();
        // Stopped before it is configured, so that a test decides itself when playing begins.
        system.Stop();
        (system.Duration, system.StartLifetime, system.StartSpeed) = (duration, lifetime, 0);
        return system;
    }
}
