using System.Globalization;
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Features.EnemyCreaation;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>Lets a colour come over the field, or over its scenery alone.</summary>
/// <param name="value1">How long it takes.</param>
/// <param name="value2">The colour's code.</param>
/// <param name="value3">How much it hides, from 0 to 1.</param>
public sealed class PanelFadeOutEffect(TimeSpan startTime, IBattleFieldPresenter field, bool isBackgroundOnly, string? value1, string? value2, string? value3)
    : PresentationEffectBase(startTime)
{
    protected override void Play()
    {
        var color = SolvaneColor.TryParseColorCode(value2, out var code) ? (Color)code : Color.Black;
        var alpha = float.TryParse(value3, CultureInfo.InvariantCulture, out var number) ? number : 0;
        var fade = new FadeOutParameters(color.WithAlpha(alpha), TimeSpan.FromSeconds(FadeSeconds(value1)));
        if (isBackgroundOnly)
        {
            field.Model.Visual.FadeOutForBackground(fade);
        }
        else
        {
            field.Model.Visual.FadeOut(fade);
        }
    }
}

/// <summary>Takes that colour away again.</summary>
public sealed class PanelFadeInEffect(TimeSpan startTime, IBattleFieldPresenter field, bool isBackgroundOnly, string? value1) : PresentationEffectBase(startTime)
{
    protected override void Play()
    {
        var fade = new FadeInParameters(TimeSpan.FromSeconds(FadeSeconds(value1)));
        if (isBackgroundOnly)
        {
            field.Model.Visual.FadeInForBackground(fade);
        }
        else
        {
            field.Model.Visual.FadeIn(fade);
        }
    }
}
