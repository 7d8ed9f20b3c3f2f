/*
 * Drives one real enemy, the StoneLion prefab, and watches the state names of its EnemyAction and
 * the streams of its action controller. The constructor waits for Initialize and plays a moment,
 * so each test begins with a settled enemy. Conditions and damage calls are requests that show in
 * the state after some time has been played, whereas clip events go straight to the controller's
 * Handle and are heard at once.
 */
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Share.Enums;
using Layer = Solvane.Quorin.Layer;

namespace Client.Tests.Media;

public sealed class EnemyTests : IDisposable
{
    private readonly EnemyFigure enemy = Resources.Load<SceneObject>("Prefabs/Enemies/StoneLion")!.Copy().GetComponent<EnemyFigure>()!;

    public EnemyTests()
    {
        enemy.Initialize(null, null).Await();
        Player.Play(0.1f);
    }

    private EnemyAction Action => enemy.EnemyAction;

    /// <summary>
    /// Read anew at each use, so it tells the state at that moment.
    /// </summary>
    private string? State => Action.CurrentStateName;

    public void Dispose() => EngineObject.DestroyImmediate(enemy.SceneObject);

    /// <summary>
    /// The rows fix which condition wins when several hold: dancing beats a bad status, but a bad
    /// status together with a waiting skill beats dancing. A special wait turns either of those two
    /// into its "_after" form.
    /// </summary>
    [Theory]
    [InlineData("wait")]
    [InlineData("dancing", nameof(EnemyAction.IsDancing), nameof(EnemyAction.IsBadStatus))]
    [InlineData("badstatus_skill", nameof(EnemyAction.IsWaitingSkill), nameof(EnemyAction.IsBadStatus), nameof(EnemyAction.IsDancing))]
    [InlineData("wait_skill_after", nameof(EnemyAction.IsSpecialWait), nameof(EnemyAction.IsWaitingSkill))]
    [InlineData("badstatus_skill_after", nameof(EnemyAction.IsSpecialWait), nameof(EnemyAction.IsBadStatus))]
    public void An_enemy_waits_as_its_conditions_ask(string state, params string[] conditions)
    {
        foreach (var condition in conditions)
        {
            // Found by name because attributes can't carry property references; nameof keeps the
            // rows in step when a property is renamed. Time is played after each one, so
            // conditions arrive one by one in the order of the row.
            typeof(EnemyAction).GetProperty(condition)!.SetValue(Action, true);
            Player.Play(0.1f);
        }

        Player.Play(0.5f);
        Assert.Equal(state, State);
    }

    [Fact]
    public void A_condition_shows_once_the_attack_is_over()
    {
        Action.PlayAction(EnemyActionState.AttackNormal, true);
        Player.Play(0.1f);
        Action.IsBadStatus = true;
        Player.Play(0.1f);
        // The attack is still running at 0.2 s, so the bad status is only remembered; three
        // seconds later the attack is over and it shows.
        Assert.Equal("attack_s", State);

        Player.Play(3);
        Assert.Equal("badstatus", State);
    }

    [Fact]
    public void After_a_great_spell_an_enemy_waits_again_unless_it_is_stunned()
    {
        Action.StartLongDamage();
        Player.Play(0.5f);
        Action.EndLongDamage();
        Action.IsWaitingSkill = true;
        Player.Play(3);
        Assert.Equal("wait_skill", State);

        Action.StartLongDamage();
        Player.Play(0.5f);
        // The stun begins before the long damage ends, so ending the damage must not lead back to
        // waiting. IsWaitingSkill stays true from above, which is why EndStunned returns to
        // wait_skill.
        Action.StartStunned();
        Action.EndLongDamage();
        Player.Play(3);
        Assert.Equal("damage_stop", State);

        Action.EndStunned();
        Player.Play(3);
        Assert.Equal("wait_skill", State);
    }

    [Fact]
    public void An_enemy_that_comes_back_still_has_its_condition()
    {
        Action.IsWaitingSkill = true;
        Player.Play(0.2f);
        enemy.SceneObject.SetActive(false);
        // Going inactive and active again restarts the figure, and the condition has to be applied
        // anew without being set again.
        enemy.SceneObject.SetActive(true);
        Player.Play(0.5f);

        Assert.Equal("wait_skill", State);
    }

    [Fact]
    public void Clips_play_the_effects_whose_bits_they_name()
    {
        var controller = Action.ActionController!;
        controller.EffectSlot = [AddEffect("first"), null, AddEffect("third"), AddEffect("fourth")];
        var played = controller.OnBeforeUniqueEffectPlayAsObservable.Select(effect => effect.SceneObject.Name).Record();

        // Each bit stands for the slot of the same index: 0b0101 has bits 0 and 2, so slots 0 and
        // 2 play. The empty slot 1 and the filled slot 3 are not named.
        controller.Handle(new("PlayEffect", 0, Int: 0b0101));

        Assert.Equal("first third", played.ToString());
    }

    /// <summary>
    /// The text is whole milliseconds, a comma and a hex colour. The "#" may be missing, and
    /// without alpha digits the colour is opaque; 80 in hex gives alpha 128. A space, a fraction or
    /// a missing colour makes the text invalid, and then nothing is sent.
    /// </summary>
    [Theory]
    [InlineData("500,#000000", "00:00:00.5000000 Color32 { R = 0, G = 0, B = 0, A = 255 }")]
    [InlineData("250,FF000080", "00:00:00.2500000 Color32 { R = 255, G = 0, B = 0, A = 128 }")]
    [InlineData("500, #000000", "")]
    [InlineData("0.5,#000000", "")]
    [InlineData("500", "")]
    public void Clips_ask_for_a_fade_with_time_and_colour(string text, string heard)
    {
        var controller = Action.ActionController!;
        var fades = controller.OnFadeOutAsObservable.Select(fade => $"{fade.Duration} {fade.Color}").Record();

        controller.Handle(new("PlayFadeOut", 0, Text: text));

        Assert.Equal(heard, fades.ToString());
    }

    [Fact]
    public void An_enemy_can_wear_other_colours()
    {
        var (own, other) = (enemy.GetMaterials().Single().MainTexture, new RenderTexture(4, 4));
        // Only the first texture replaces the main one; the second leaves it as it was.
        enemy.SetOverrideTexture(null, other);
        Assert.Equal(own, enemy.GetMaterials().Single().MainTexture);

        enemy.SetOverrideTexture(other, null);
        Assert.Equal(other, enemy.GetMaterials().Single().MainTexture);
    }

    [Fact]
    public void For_its_greatest_move_an_enemy_steps_before_a_camera_of_its_own()
    {
        var controller = Action.ActionController!;
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.SceneObject.SetActive(false);
        controller.UniqueCamera = camera;
        controller.UniqueObjects = [new SceneObject("gong")];
        var switches = controller.OnUniqueCameraActiveChangedAsObservable.Record();
        // Taken before the camera is enabled, since enabling moves the figure and disabling must
        // bring it back here.
        var place = controller.Transform.LocalPosition;

        controller.Handle(new("EnableUniqueCamera", 0));
        // Asking twice must not be told twice: the record below holds a single True.
        controller.Handle(new("EnableUniqueCamera", 0));
        // Int 1 names the first object, at index 0.
        controller.Handle(new("EnableUniqueObject", 0, Int: 1));
        Assert.Equal((controller.Pivot.Y, (int)Layer.SpecialSkill), (controller.Transform.Position.Y, controller.UniqueObjects[0]!.Layer));

        controller.Handle(new("DisableUniqueCamera", 0));
        // Disabling the camera also returns the object to the Field layer, though nobody disabled
        // the object itself.
        Assert.Equal((place, (int)Layer.Field), (controller.Transform.LocalPosition, controller.UniqueObjects[0]!.Layer));
        Assert.Equal("True False", switches.ToString());
    }

    [Fact]
    public void An_enemy_that_is_interrupted_or_vanishes_gives_the_picture_back()
    {
        var controller = Action.ActionController!;
        controller.UniqueCamera = new SceneObject("camera").AddComponent<Camera>();
        controller.UniqueCamera.SceneObject.SetActive(false);
        var switches = controller.OnUniqueCameraActiveChangedAsObservable.Record();

        controller.Handle(new("EnableUniqueCamera", 0));
        // Taking damage interrupts the move, and the camera must be given back without a
        // DisableUniqueCamera from the clip.
        Action.StartLongDamage();
        Player.Play(0.2f);
        Assert.Equal("True False", switches.ToString());

        controller.Handle(new("EnableUniqueCamera", 0));
        // Here no time is played: the False has to come while the figure is being deactivated.
        enemy.SceneObject.SetActive(false);
        Assert.Equal("True False True False", switches.ToString());
    }

    private static EffectController AddEffect(string name) => new SceneObject(name).AddComponent<EffectController>();
}
