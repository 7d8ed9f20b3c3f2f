/*
 * Wakes a sleeping pet with one tap, sends it to work with a second, and calls it home with
 * ReadyAction either while it works or while it is still waking.
 */
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Share.Enums;

namespace Client.Tests.Media;

public sealed class PetTests : SoundTest
{
    [Theory]
    [InlineData(3, "action_forest")]
    [InlineData(0.2f, "wait_sleep_tap_01")]
    public void A_pet_that_was_woken_for_work_leaves_it_when_it_comes_home(float seconds, string before)
    {
        var animator = new SceneObject("pet").AddComponent<Animator>();
        animator.Controller = Resources.Load<AnimatorController>("Animations/Supri");
        var pet = new SupriAction(animator);
        pet.PlayAction("wait_sleep", updateAction: true);
        Player.Play(0.2f);
        pet.TapAction(GatherId.Forest);
        Player.Play(0.1f);
        pet.TapAction(GatherId.Forest);
        // After 3 s the work has begun; after 0.2 s it is only pending, and ReadyAction must drop
        // it then too.
        Player.Play(seconds);
        Assert.Equal(before, pet.CurrentStateName);

        pet.ReadyAction();
        Player.Play(3);
        Assert.NotEqual("action_forest", pet.CurrentStateName);
        EngineObject.DestroyImmediate(animator.SceneObject);
    }
}
