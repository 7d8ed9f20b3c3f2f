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
    public void Every_tap_sounds_at_once_however_quickly_they_come()
    {
        for (var i = 0; i < 3; i++)
        {
            Press();
            Assert.Equal(i, Playing.Count());
            Release(isClick: true);
            Player.Play(0.1f);
        }

        Assert.Equal(["SE_0006", "SE_0006", "SE_0006"], Playing);
    }

    [Fact]
    public void A_press_that_scrolls_the_list_is_silent()
    {
        Press();
        Release(isClick: false);

        Assert.Empty(Playing);
    }

    [Fact]
    public void A_button_that_is_off_refuses_once_for_several_presses()
    {
        button.GetComponent<Button>()!.Interactable = false;
        for (var i = 0; i < 3; i++)
        {
            Press();
            Release(isClick: true);
            Player.Play(0.05f);
        }

        Assert.Equal(["SE_0012"], Playing);
    }

    private void Press() => button.GetComponent<ButtonSound>()!.OnPointerDown(new(null));

    private void Release(bool isClick) => button.GetComponent<ButtonSound>()!.OnPointerUp(new(null) { IsClick = isClick });
}
