/*
 * Checks when a button sounds, by calling the pointer handlers of ButtonSound directly and reading
 * the names of the playing cues from Playing. The sound follows the tap with a delay, so time must
 * pass before a tap can be heard.
 */
using Solvane.Quorin.Features.Audio;

namespace Client.Tests.Media;

public sealed class ButtonSoundTests : SoundTest
{
    private readonly SceneObject button = new("Button");

    public ButtonSoundTests()
    {
        button.AddComponent<Button>();
        button.AddComponent<ButtonSound>().Sound = UISoundEffect.OkEmphasis;
    }

    public override void Dispose()
    {
        EngineObject.DestroyImmediate(button);
        base.Dispose();
    }

    [Fact]
    public void A_tap_sounds_once_it_can_no_longer_become_a_scroll()
    {
        Press();
        Release();
        Assert.Empty(Playing);

        Player.Play(0.17f);
        Assert.Equal(["SE_0006"], Playing);
    }

    [Fact]
    public void A_press_that_scrolls_the_list_is_silent()
    {
        Press();
        // The button moves under the resting finger, as it would in a scrolled list, and this has
        // to cancel the sound.
        button.Transform.LocalPosition += new Vector3(0, 12, 0);
        Player.Play(0.2f);
        Release();
        Player.Play(0.3f);

        Assert.Empty(Playing);
    }

    [Fact]
    public void A_button_that_is_off_refuses_once_for_several_presses()
    {
        button.GetComponent<Button>()!.Interactable = false;
        // Three presses within 0.15 s may yield only one refusal, so the later ones fall under the
        // first.
        for (var i = 0; i < 3; i++)
        {
            Press();
            Release();
            Player.Play(0.05f);
        }

        Assert.Equal(["SE_0012"], Playing);
    }

    private void Press() => button.GetComponent<ButtonSound>()!.OnPointerDown(new(null));

    private void Release() => button.GetComponent<ButtonSound>()!.OnPointerUp(new(null));
}
