/*
 * Checks the life of an EffectController: how its time runs, pauses and ends, which renderers it
 * sorts, and how it feeds and hears its animators. The constructor leaves the root inactive with a
 * manual half-second effect on it, so each test can finish the settings first. Tests about time
 * then activate the root and advance the clock with Player.Play, while the sorting test works on
 * the inactive root.
 */
using Solvane.Quorin;
using Solvane.Quorin.Features.Effect;

namespace Client.Tests.Media;

public sealed class EffectTests : IDisposable
{
    private const float Frame = 1 / 30f;

    private readonly SceneObject root = new("effect");
    private readonly EffectController effect;

    public EffectTests()
    {
        // Must come before AddComponent, or the effect could start with its default settings.
        root.SetActive(false);
        effect = root.AddComponent<EffectController>();
        (effect.LifcycleType, effect.Duration) = (EffectLifcycleType.Manual, 0.5f);
    }

    public void Dispose() => EngineObject.DestroyImmediate(root);

    [Theory]
    [InlineData(EffectEndActionType.Destroy, 1, "() end")]
    [InlineData(EffectEndActionType.Deactivate, 1, "()")]
    [InlineData(EffectEndActionType.Loop, 2, "() ()")]
    public void An_effect_ends_in_its_own_way(EffectEndActionType end, int rounds, string heard)
    {
        effect.EndActionType = end;
        var ends = effect.EndEffectAsObservable().ToUnit().Record();

        root.SetActive(true);
        Player.Play(0.45f);
        Assert.Equal("", ends.ToString());
        // Brings the whole time to 0.6 s for each round. A loop thus runs 1.2 s and has ended at
        // 0.5 and 1.0, but not yet at 1.5.
        Player.Play((0.6f * rounds) - 0.45f);

        // Destroying also completes the stream, hence "end"; a deactivated or looping effect may
        // play again, so its stream stays open.
        Assert.Equal(heard, ends.ToString());
        Assert.Equal(end != EffectEndActionType.Destroy, root.IsAlive);
        Assert.Equal(end == EffectEndActionType.Loop, root.IsAlive && root.ActiveSelf);
    }

    [Fact]
    public void A_pause_keeps_the_time_and_a_stop_does_not()
    {
        effect.EndActionType = EffectEndActionType.Deactivate;
        root.SetActive(true);
        Player.Play(0.4f);

        effect.Pause();
        Player.Play(1);
        effect.Play();
        // 0.4 s before the pause and 0.2 s after it pass the half second. Had the pause reset the
        // time, the effect would still be playing.
        Player.Play(0.2f);
        Assert.Equal(EffectState.Stop, effect.State.Value);

        effect.Play();
        Player.Play(0.4f);
        effect.Stop(false);
        effect.Play();
        // Again 0.8 s in all, but Stop began the count anew, so only 0.4 s of the half second is
        // used.
        Player.Play(0.4f);
        Assert.Equal(EffectState.Play, effect.State.Value);
    }

    [Fact]
    public void An_effect_that_waits_for_its_start_stands_still()
    {
        effect.ActivateOnPlay = false;
        root.SetActive(true);
        Player.Play(1);
        Assert.True(root.IsAlive);

        effect.Play();
        Player.Play(1);
        Assert.False(root.IsAlive);
    }

    [Fact]
    public void Renderers_keep_their_order_among_each_other()
    {
        var sprite = root.AddComponent<SpriteRenderer>();
        sprite.SortingOrder = 5;
        var inner = AddChild("inner").AddComponent<SpriteRenderer>();
        var other = AddChild("other");
        other.AddComponent<EffectController>();
        var foreign = new SceneObject("foreign").AddComponent<SpriteRenderer>();
        // This renderer lies under the root too, but a nearer EffectController owns it, so the
        // outer effect leaves its order and layer alone.
        foreign.Transform.SetParent(other.Transform);

        effect.SortingOrderOffset = 100;
        Assert.Equal((105, 100, 0), (sprite.SortingOrder, inner.SortingOrder, foreign.SortingOrder));

        // A renderer's own order may change after an offset was applied. The new 7 counts as its
        // own order, giving 307, while the untouched inner one goes from 100 to 300 and not to
        // 400.
        sprite.SortingOrder = 7;
        effect.SortingOrderOffset = 300;
        Assert.Equal((307, 300), (sprite.SortingOrder, inner.SortingOrder));

        effect.SortingLayer = SortingLayer.PopupUI;
        Assert.Equal((int)SortingLayer.PopupUI, inner.SortingLayerId);
        Assert.Equal(0, foreign.SortingLayerId);
    }

    [Fact]
    public void Animators_get_their_values_as_soon_as_they_run_and_may_end_the_effect()
    {
        using var content = new ContentFiles();
        content.Write("Flash", """
            <Controller>
              <Int name="Grade"/>
              <State name="Idle"><To state="Shine" when="Grade = 2"/></State>
              <State name="Shine" final="true"><EffectStateTrigger parameterName="shining"/><EffectEndStateTrigger/></State>
            </Controller>
            """);
        var animator = AddChild("light").AddComponent<Animator>();
        animator.Controller = content.Folder.Load<AnimatorController>("Flash");
        var events = effect.StateEventAsObservable().Select(entry => entry.ParameterName).Record();

        // Set while the root is still inactive; the value has to be kept until the animator runs.
        effect.SetParameters(new IntAnimatorParameter("Grade", 2));
        root.SetActive(true);
        // Four frames are about 0.13 s, well short of the half second, so it is the end trigger in
        // Shine and not the clock that destroys the root.
        Player.Play(4 * Frame);

        Assert.Equal("shining", events.ToString());
        Assert.False(root.IsAlive);
    }

    private SceneObject AddChild(string name)
    {
        var child = new SceneObject(name);
        child.Transform.SetParent(root.Transform);
        return child;
    }
}
