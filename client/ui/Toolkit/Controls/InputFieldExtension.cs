using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Features.Input;

/// <summary>An input field makes a sound and writes in black while the player types.</summary>
public class InputFieldExtension : TalmetBehaviour
{
    private const string FocusCue = "SE_0000";

    protected override void OnInitialize()
    {
        base.OnInitialize();
        var text = GetComponent<InputField>()!.TextComponent!;
        var _originFontColor = text.Color;
        this.On(UIEvents.Select).Subscribe(_ =>
        {
            SolvaneAudioPlayer.SE.Play(FocusCue);
            text.Color = SolvaneColor.UIFontColor.Black;
        }).AddTo(LifetimeDisposables);
        this.On(UIEvents.Deselect).Merge(this.On(UIEvents.Cancel)).Subscribe(_ => text.Color = _originFontColor).AddTo(LifetimeDisposables);
    }
}
