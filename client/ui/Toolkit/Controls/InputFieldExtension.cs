using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Features.Input;

/// <summary>An input field makes a sound and writes in black while the player types, and counts the characters of a text that can't have any number of them.</summary>
public class InputFieldExtension : TalmetBehaviour
{
    private const string FocusCue = "SE_0000";

    [Stored]
    public ImagePanel Count { get; set; } = null!;

    [Stored]
    public TextElement CountText { get; set; } = null!;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        var field = GetComponent<InputField>()!;
        var text = field.TextComponent!;
        var _originFontColor = text.Color;
        this.On(UIEvents.Select).Subscribe(_ =>
        {
            SolvaneAudioPlayer.SE.Play(FocusCue);
            text.Color = SolvaneColor.UIFontColor.Black;
        }).AddTo(LifetimeDisposables);
        this.On(UIEvents.Deselect).Merge(this.On(UIEvents.Cancel)).Subscribe(_ => text.Color = _originFontColor).AddTo(LifetimeDisposables);
        Observable.EveryChange(() => field is { IsFocused: true, CharacterLimit: > 0, ContentType: not ContentType.IntegerNumber } ? (field.Text.Length, field.CharacterLimit) : default)
            .Subscribe(count => ShowCount(count.Length, count.CharacterLimit))
            .AddTo(LifetimeDisposables);
    }

    /// <summary>From the middle on.</summary>
    private void ShowCount(int length, int limit)
    {
        Count.ShowInPlace(limit > 0 && length >= limit / 2);
        Count.Source!.Color = length < limit ? SolvaneColor.UIFontColor.Purple : SolvaneColor.UIFontColor.Warning;
        CountText.Text = $"{length}/{limit}";
    }
}
