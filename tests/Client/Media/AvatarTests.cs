/*
 * Checks the avatar figure in a loaded game: its clothes and hair, its animation states, and the
 * effects and positions attached to it. The constructor builds one high-resolution figure of job
 * 3, which each test then changes. Actions are started through AvatarAction, Player.Play or
 * Loop.Step moves time on, and State tells which animation is running. Observables are turned into
 * text by Record, where "() end" is one value followed by completion and an empty text means that
 * nothing has come yet.
 */
using Client.Tests.Data;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Enums;
using Solvane.Share.Responses.User;

namespace Client.Tests.Media;

public sealed class AvatarTests : LoadedGame
{
    private readonly AvatarFigure avatar;

    public AvatarTests()
    {
        avatar = new SceneObject("avatar").AddComponent<AvatarFigure>();
        // The figure has to be initialised before its action, skeleton or materials are used, and
        // the short step afterwards lets it settle into its waiting state.
        avatar.Initialize(new() { AvatarHairColorId = 2 }, jobId: 3, stencilMaskEnable: false, isHighResolution: true).Await();
        Player.Play(0.1f);
    }

    private AvatarAction Action => avatar.AvatarAction;

    private string? State => Action.CurrentStateName;

    public override void Dispose()
    {
        EngineObject.DestroyImmediate(avatar.SceneObject);
        base.Dispose();
    }

    [Fact]
    public void An_avatar_wears_what_belongs_to_its_job()
    {
        Assert.Equal("Avatar_3_32_False", MaterialOf("cloth_C_01_body").Name);
        Assert.Equal("Avatar_5_301_False", MaterialOf("cloth_weapon_01").Name);
        // The constructor sets no sex, and the F texture is what such an avatar wears.
        Assert.Equal("Cloth_F_Hunter", Path.GetFileName(MaterialOf("cloth_C_01_body").MainTexture!.Name));

        var hair = MaterialOf("hair_C_02");
        avatar.UpdateAllSlots(new() { AvatarSex = CharacterSex.Male, AvatarHairId = 12, AvatarHairColorId = 1 }, jobId: 1, isHighResolution: true).Await();

        Assert.Equal("Cloth_M_Warrior", Path.GetFileName(MaterialOf("cloth_C_01_body").MainTexture!.Name));
        // This material was taken before the update, so the update has to change the hair on the
        // existing material instead of only putting a new one in its place.
        Assert.Equal("Hair_M_02", Path.GetFileName(hair.MainTexture!.Name));
        Assert.Equal((Color)new Color32(74, 48, 84), hair.GetColor("_OverlayColor"));
    }

    [Fact]
    public void The_way_of_waiting_follows_what_befalls_the_avatar()
    {
        Assert.Equal("wait_normal", State);

        Action.IsBadStatus = true;
        Player.Play(0.5f);
        Assert.Equal("wait_badstate", State);
        // The waiting animation for a bad status still counts as a default state, not as an
        // action.
        Assert.True(Action.IsInDefault.Value);

        Action.Reset();
        Player.Play(0.5f);
        Assert.Equal("wait_normal", State);
    }

    [Fact]
    public void A_blow_interrupts_no_attack()
    {
        var attack = Action.PlayActionAndObserveActionEnd(AvatarActionState.Attack, true).Record();
        Player.Play(0.1f);

        var blow = Action.PlayActionAndObserveActionEnd(AvatarActionState.DamageNormal, false).Record();
        Player.Play(0.1f);
        // The blow's observer is served and completed at once although its animation never shows,
        // so that whoever waits for it is not held up by the attack.
        Assert.Equal(("attack", "() end", ""), (State, blow.ToString(), attack.ToString()));

        Player.Play(2);
        Assert.Equal(("wait_normal", "() end"), (State, attack.ToString()));
    }

    [Fact]
    public void An_action_that_goes_on_in_a_loop_ends_with_the_loop()
    {
        var win = Action.PlayActionAndObserveActionEnd("win", true).Record();
        // After four seconds "win" has passed into its loop. The observer stays open there,
        // because only leaving the loop ends the action.
        Player.Play(4);
        Assert.Equal(("win_loop", ""), (State, win.ToString()));

        Action.Default(true);
        Player.Play(0.3f);
        Assert.Equal("() end", win.ToString());
    }

    [Fact]
    public void Whoever_is_shown_stays_in_sight_while_their_data_are_fetched_anew()
    {
        var view = Resources.Load<SceneObject>("Shared/AvatarView")!.Copy().GetComponent<AvatarView>()!;
        view.ShowUser(UserOf(1));
        Player.Play(0.5f);
        Assert.True(view.Picture.enabled);

        view.ShowUser(UserOf(1));
        // Twenty steps of 0.02 s are checked one by one, since a picture that vanished for a
        // single frame would go unnoticed in a check at the end.
        for (var frame = 0; frame < 20; frame++)
        {
            Loop.Step(0.02f);
            Assert.True(view.Picture.enabled);
        }

        view.ShowUser(UserOf(2));
        Loop.Step(0.02f);
        // Another Uid hides the picture at once, so the old avatar is not shown under the new
        // user.
        Assert.False(view.Picture.enabled);
        EngineObject.DestroyImmediate(view.SceneObject);

        static UserResponse UserOf(uint uid) => new() { Uid = uid, DisplayJobId = 1, AvatarInfos = new() { [CharacterSex.Unknown] = new() } };
    }

    [Theory]
    [InlineData("attack")]
    [InlineData("win")]
    public void Whoever_waits_for_an_action_is_told_when_another_weapon_ends_it(string action)
    {
        var end = Action.PlayActionAndObserveActionEnd(action, true).Record();
        Player.Play(0.1f);

        // The animator is replaced while the action is still under way. Its observer must be
        // completed here, for the old animator can no longer report an end.
        Action.ReplaceAnimatorController(1, new()).Await();
        Player.Play(0.5f);

        Assert.Equal(("wait_normal", "() end"), (State, end.ToString()));
    }

    [Fact]
    public void An_avatar_that_was_switched_off_keeps_its_condition()
    {
        avatar.SpineInstance!.SetActive(false);
        Action.IsSleeping = true;
        // While the figure is switched off no animation can run, so the observer completes at once
        // and without a value: "end", not "() end".
        Assert.Equal("end", Action.PlayActionAndObserveActionEnd("attack", true).Record().ToString());

        avatar.SpineInstance.SetActive(true);
        Player.Play(2);

        // The sleeping flag was set while the figure was inactive and has to take effect once it
        // is active again.
        Assert.Equal("sleep_loop", State);
    }

    [Fact]
    public void Size_and_direction_change_the_places_around_the_figure()
    {
        var center = avatar.Positions.CenterBoneOffset;

        avatar.SetScale(2);
        avatar.SetFlip(true);

        Assert.Equal(center * 2, avatar.Positions.CenterBoneOffset);
        // The flip shows as a negative X on top of the scale, so a scale of 2 becomes (-2, 2). The
        // offset above is expected to double only.
        Assert.Equal(new Vector3(-2, 2, 0), avatar.SpineInstance!.Transform.LocalScale);
        Assert.True(avatar.IsFacingRight());
    }

    [Fact]
    public void A_hidden_shadow_comes_back_as_it_was()
    {
        var shadow = avatar.Skeleton.FindSlot("shadow_C_01")!;
        // The colour is kept before hiding because hiding sets its alpha to 0, and showing has to
        // bring back the whole former colour.
        var color = shadow.Color;

        avatar.IsShadowVisible = false;
        Assert.Equal(0, shadow.Color.A);

        avatar.IsShadowVisible = true;
        Assert.Equal(color, shadow.Color);
    }

    [Fact]
    public void Masks_and_auras_reach_every_part()
    {
        avatar.SetStencilMaskEnabled(true);
        Assert.All(avatar.GetMaterials(), material => Assert.Contains("Stencil", material.Shader.Name));

        avatar.SetOverlayEffect(SpineFigureOverlayEffectType.InMode);
        Player.Play(1);
        Assert.All(avatar.GetMaterials(), material => Assert.Contains("Aura", material.Shader.Name));
        Assert.All(avatar.GetMaterials(), material => Assert.Equal(new(0, 0.3f, 1.2f, 1), material.GetVector("_AuraColor")));

        avatar.SetOverlayEffect(SpineFigureOverlayEffectType.None);
        // The mask was never switched off, so the shaders must return to the stencil kind and not
        // to the plain one they had at first.
        Assert.All(avatar.GetMaterials(), material => Assert.Contains("Stencil", material.Shader.Name));
    }

    [Fact]
    public void A_second_self_flickers_until_it_is_gone()
    {
        avatar.SetOverlayEffect(SpineFigureOverlayEffectType.OtherSelf);
        Player.Play(0.1f);
        // Single fails unless all materials hold the same vector, so this also proves that the
        // parts flicker together.
        var first = avatar.GetMaterials().Select(static material => material.GetVector("_Params")).Distinct().Single();
        Player.Play(0.1f);
        var second = avatar.GetMaterials().First().GetVector("_Params");

        Assert.Equal((16, 2, 0), (second.Y, second.Z, second.W));
        Assert.NotEqual(first.X, second.X);

        avatar.SetOverlayEffect(SpineFigureOverlayEffectType.None);
        Player.Play(0.1f);
        // Once the effect is off nothing writes the parameters any more, and the last vector stays
        // in the material.
        Assert.Equal(second, avatar.GetMaterials().First().GetVector("_Params"));
    }

    [Fact]
    public void A_reset_ends_everything_at_once()
    {
        Action.IsDancing = true;
        Action.PlayAction(AvatarActionState.Special, true);
        Player.Play(0.2f);

        Action.ForceReset();
        // One step of a thirtieth of a second has to be enough, so the reset may not wait for the
        // special action to end or blend out.
        Player.Play(1 / 30f);

        Assert.Equal(("wait_normal", false), (State, Action.IsDancing));
    }

    [Theory]
    [InlineData("emotion_angry_loop", AvatarActionState.Angry)]
    [InlineData("win", AvatarActionState.Win)]
    [InlineData("flying", AvatarActionState.Other)]
    public void States_of_the_animator_tell_what_the_avatar_does(string state, AvatarActionState action)
    {
        Assert.Equal(action, AvatarAction.GetActionState(state));
        // Other is the answer for state names that match no action, such as "flying". It names no
        // animation and so cannot be played.
        Assert.Throws<ArgumentException>(() => Action.PlayAction(AvatarActionState.Other, true));
    }

    /// <summary>
    /// Both hats bring the top hair slots to alpha 0, while hair_C_01_C stays at 1 in each case.
    /// With glasses 11 and no hat, all three remain visible.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(1, 0, 0)]
    [InlineData(2, 0, 0)]
    [InlineData(0, 11, 1)]
    public void A_hat_hides_the_hair_on_top_and_glasses_do_not(int hat, int glasses, float seen)
    {
        avatar.UpdateAllSlots(new() { AvatarHeaddressId = hat, AvatarFaceAccessoryId = glasses }, jobId: 1, isHighResolution: true).Await();

        Assert.Equal((seen, seen, 1), (AlphaOf("hair_C_03_top"), AlphaOf("hair_C_05"), AlphaOf("hair_C_01_C")));
    }

    [Fact]
    public void An_emotion_shows_its_sign_until_another_begins()
    {
        const int Angry = 4;
        const int Nod = 3;
        Action.PlayEmotion(Angry);
        Player.Play(1);
        var sign = avatar.GetComponentInChildren<EffectController>()!;
        Assert.Equal(EffectState.Play, sign.State.Value);

        Action.PlayEmotion(Nod);
        Player.Play(0.1f);
        // The sign of the first emotion is destroyed, not just stopped, when the next emotion
        // begins.
        Assert.False(sign.IsAlive);
    }

    [Fact]
    public void Places_that_move_with_the_avatar_have_no_fixed_offset()
    {
        avatar.Positions.CacheInitialPositions();
        Assert.Equal(avatar.Positions.FaceBoneOffset, avatar.Positions.GetBoneOffset(GeneratePosition.Face, PositionTiming.Initial));
        // Front has no fixed offset and yields a zero vector, whereas asking for Center with the
        // Follow timing throws.
        Assert.Equal(default, avatar.Positions.GetBoneOffset(GeneratePosition.Front, PositionTiming.Initial));
        Assert.Throws<ArgumentException>(() => avatar.Positions.GetBoneOffset(GeneratePosition.Center, PositionTiming.Follow));
    }

    [Fact]
    public void Only_a_finger_that_went_down_on_the_avatar_counts()
    {
        var receiver = avatar.SceneObject.AddComponent<SpineFigureInputReceiver>();
        // Both gestures are merged into one record, so the test sees their order as well as their
        // number.
        var heard = receiver.OnGestureHoldAsObservable().Select(static _ => "hold").Merge(receiver.OnGestureUpAsObservable().Select(static _ => "up")).Record();
        var finger = new PointerEventData(null);

        // This drag and release belong to no press on the avatar and must leave the record empty.
        receiver.OnDrag(finger);
        receiver.OnPointerUp(finger);
        Assert.Equal("", heard.ToString());

        receiver.OnPointerDown(finger);
        receiver.OnDrag(finger);
        receiver.OnPointerUp(finger);
        Assert.Equal("hold up", heard.ToString());
    }

    private float AlphaOf(string slot) => avatar.Skeleton.FindSlot(slot)!.Color.A;

    /// <summary>
    /// The slot must exist and hold a PictureAttachment, or the lookup throws. The material belongs
    /// to the atlas page, so slots drawn from the same page give the same one.
    /// </summary>
    private Material MaterialOf(string slot) => ((PictureAttachment)avatar.Skeleton.FindSlot(slot)!.Attachment!).Region.Page.Material!;
}
