/*
 * Checks single effect components by hanging them on one root object, letting the engine run for a
 * stated time with Player.Play, and reading back what they changed. xUnit makes a new instance for
 * each case, so no case sees another's root; Dispose then destroys it. Tests that need templates
 * or animator controllers write them as XML into a ContentFiles, load them by name from its
 * folder, and copy templates under the root before use.
 */
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.Spectacle.Control;
using Solvane.Quorin.Features.SpineFigure;

namespace Client.Tests.Media;

/// <summary>The small components that effects carry.</summary>
public sealed class EffectPartTests : IDisposable
{
    private readonly SceneObject root = new("effect");

    public void Dispose() => EngineObject.DestroyImmediate(root);

    /// <summary>
    /// The first three priorities give fixed orders and ignore the fighter's 42; OnActor hands that
    /// 42 back unchanged.
    /// </summary>
    [Theory]
    [InlineData(Priority.Front, 3000)]
    [InlineData(Priority.Foreground, 5000)]
    [InlineData(Priority.Behind, 1000)]
    [InlineData(Priority.OnActor, 42)]
    public void An_effect_is_drawn_before_or_behind_its_fighter(Priority priority, int order) =>
        Assert.Equal(order, priority.GetEffectOrderInLayer(actorSortingOrder: 42));

    [Fact]
    public void An_effect_fills_the_view_of_a_camera()
    {
        var camera = AddChild("camera").AddComponent<Camera>();
        (camera.OrthographicSize, camera.Transform.Position) = (8, new(3, 1, -10));
        var fitter = AddChild("fitter").AddComponent<EffectCameraFitter>();
        fitter.Camera = camera;
        Player.Play(0.1f);

        // Exact figures for a camera of size 8 at (3, 1, -10). The fitter takes the camera's x,
        // stands at z 0 rather than -10, and lies 2.06125 above the camera's y, which is 1.7 times
        // its own scale of 1.2125.
        Assert.Equal(1.2125f, fitter.Transform.LocalScale.X);
        Assert.Equal(new Vector3(3, 3.06125f, 0), fitter.Transform.Position);
    }

    [Fact]
    public void A_state_brings_another_effect_along_with_its_values_and_takes_it_away_again()
    {
        using var content = new ContentFiles();
        // The name Spark is what SubEffectPrefab asks for below, and Simple is the controller
        // Spark asks for. Simple has to declare Grade itself, as a place for the transferred value
        // to land.
        content.Write("Spark", """
            <Template><EffectController name="spark" LifcycleType="Manual" IgnoreDuration="true" with="Animator" Animator.Controller="Simple"/></Template>
            """);
        content.Write("Simple", """<Controller><Int name="Grade"/><State name="Idle"/></Controller>""");
        content.Write("Flash", """
            <Controller>
              <Int name="Grade"/>
              <State name="Idle"><To state="Shine" when="Grade = 2"/></State>
              <State name="Shine" final="true"><SubEffectLoader SubEffectPrefab="Spark" TransferParameters="true" EndOnParentEnd="true"/></State>
            </Controller>
            """);
        // Manual life and an ignored duration keep the clock from ending the effect, so ForceEnd
        // is what ends it. Deactivate leaves the root alive, so the spark's death later shows
        // EndOnParentEnd at work and not the loss of its parent.
        var effect = root.AddComponent<EffectController>();
        (effect.LifcycleType, effect.IgnoreDuration, effect.EndActionType) = (EffectLifcycleType.Manual, true, EffectEndActionType.Deactivate);
        var animator = root.AddComponent<Animator>();
        animator.Controller = content.Folder.Load<AnimatorController>("Flash");
        // Grade 2 meets the condition from Idle to Shine, and entering Shine loads the Spark.
        // Without it the root would have no child and Single would throw.
        animator.SetInteger("Grade", 2);
        Player.Play(0.2f);

        var spark = root.Children().Single();
        Assert.Equal(2, spark.GetComponent<Animator>()!.GetInteger("Grade"));

        effect.ForceEnd();
        // The spark goes within the next frames, so a little time must pass before it is looked
        // at.
        Player.Play(0.1f);
        Assert.False(spark.IsAlive);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_effect_on_stage_ends_after_its_time_and_is_gone_if_it_has_animators(bool hasAnimator)
    {
        using var content = new ContentFiles();
        content.Write("Glow", """<Template><SpectacleEffectController name="glow" with="EffectSettings" Duration=".5"/></Template>""");
        var effect = content.Folder.Load<SceneObject>("Glow")!.Copy(root.Transform).GetComponent<SpectacleEffectController>()!;
        if (hasAnimator)
        {
            effect.SceneObject.AddComponent<Animator>();
        }

        // Recorded before any time passes, so the end can't be missed. At 0.4 s the half second
        // isn't over; at 0.7 s it is, and the stream gives one value and completes in both cases,
        // though only the effect with an animator is destroyed.
        var end = effect.OnEndAsObservable().Record();
        Player.Play(0.4f);
        Assert.Equal("", end.ToString());

        Player.Play(0.3f);
        Assert.Equal("() end", end.ToString());
        Assert.Equal(!hasAnimator, effect.IsAlive);
    }

    [Fact]
    public void A_clip_can_end_the_effect_on_stage_around_it()
    {
        var effect = root.AddComponent<SpectacleEffectController>();
        var end = effect.OnEndAsObservable().Record();

        // The trigger sits on a child and finds the effect on its parent. No time is played, so
        // the end must be heard within the call itself.
        AddChild("spark").AddComponent<EffectEndAnimationTrigger>().ForceEnd();

        Assert.Equal("() end", end.ToString());
    }

    [Fact]
    public void A_shader_of_particles_learns_their_place_and_time()
    {
        using var surface = Surface.OpenOffscreen();
        var particles = root.AddComponent<ParticleSystem>();
        root.AddComponent<ParticleRenderer>();
        root.Transform.Position = new(1, 2, 3);
        var teller = root.AddComponent<ConnectTransform>();
        // Both keys hold 90, so the curve gives 90 at whatever moment it is read and the check
        // doesn't depend on exact timing.
        teller.Rotate = new(new CurveKey(0, 90), new CurveKey(100, 90));
        var camera = AddChild("camera").AddComponent<Camera>();
        camera.TargetTexture = new(8, 8);
        particles.Emit(1);
        Player.Play(0.1f);

        var material = particles.Renderer.SharedMaterial!;
        Assert.Equal(new(1, 2, 3, 0), material.GetVector("_Center"));
        // No curve was set for scale or offset, so the shader gets the neutral values 1 and 0.
        Assert.Equal((90, 1, 0), (material.GetFloat("_Rotate"), material.GetFloat("_ScaleX"), material.GetFloat("_OffsetX")));
    }

    [Fact]
    public void An_effect_keeps_its_size_and_side_whatever_its_parents_do()
    {
        var kept = AddChild("kept").AddComponent<ParentScaleAvoidance>().Transform;
        var upright = AddChild("upright").AddComponent<NegativeScaleAvoidance>().Transform;
        // Lets both components run once under an unscaled parent before the parent is mirrored and
        // doubled.
        Player.Play(0.1f);

        root.Transform.LocalScale = new(-2, 2, 2);
        Player.Play(0.1f);

        // The first undoes the parent's scale wholly and stays at 1; the second undoes only the
        // mirroring, so -2 becomes 2 and the size still follows the parent.
        Assert.Equal(Vector3.One, kept.LossyScale);
        Assert.Equal(new Vector3(2), upright.LossyScale);
    }

    [Fact]
    public void A_model_is_drawn_into_its_texture_only_when_somebody_asks()
    {
        using var content = new ContentFiles();
        content.Write("Portrait", """
            <Template>
              <AvatarTexture RenderCamera="#camera" Model="#model" RenderTextureWidth="64" RenderTextureHeight="32">
                <Camera id="camera"/>
                <Object id="model"/>
              </AvatarTexture>
            </Template>
            """);
        var portrait = content.Folder.Load<SceneObject>("Portrait")!.Copy(root.Transform).GetComponent<AvatarTexture>()!;
        // The model is declared after the camera, so it is the last child.
        var model = portrait.SceneObject.Children().Last();

        portrait.Initialize();
        Assert.Equal((64, 32, false), (portrait.RenderTexture!.Width, portrait.RenderTexture.Height, model.ActiveSelf));

        // Render switches the model on for the picture, and it is off again by itself once frames
        // have run.
        portrait.Render();
        Assert.True(model.ActiveSelf);
        Player.Play(0.1f);
        Assert.False(model.ActiveSelf);
    }

    private SceneObject AddChild(string name)
    {
        var child = new SceneObject(name);
        child.Transform.SetParent(root.Transform);
        return child;
    }
}
