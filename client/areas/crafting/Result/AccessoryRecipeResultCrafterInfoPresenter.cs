using System.Collections;
using Solvane.Quorin.Features.Animation;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Accessory;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>The crafter's level and experience, which grow from what they were before a craft to what they are after it.</summary>
public sealed class AccessoryRecipeResultCrafterInfoPresenter : ScriptComponent
{
    private const float FillSeconds = 0.35f;
    private const double LevelUpSeconds = 0.5;

    private AccessoryCraftResultResponse reply = null!;

    [Stored]
    public CrafterLevelPlate Plate { get; set; } = null!;

    [Stored]
    public TextElement NextExp { get; set; } = null!;

    [Stored]
    public Gauge ExpGauge { get; set; } = null!;

    [Stored]
    public EffectController LvupTextEffect { get; set; } = null!;

    public void ShowBefore(AccessoryCraftResultResponse result)
    {
        reply = result;
        var rest = result.AfterCrafterMaxGaugeExp - result.AfterCrafterCurrentGaugeExp;
        Plate.ShowCrafter(result.CraftCategory, result.BeforeCrafterLevel);
        NextExp.Text = rest <= 0
            ? Term.Accessory.CrafterNextExpMax.GetTerm()
            : Term.Accessory.CrafterNextexp.GetTermFormat($"{rest}".ToEnclosedInColorTag(SolvaneColor.UIFontColor.Emphasis2));
        NextExp.ShowInPlace(false);
        ExpGauge.Value.Value = GetRatio(result.BeforeCrafterCurrentGaugeExp, result.BeforeCrafterMaxGaugeExp);
    }

    public IObservable<Unit> GaugeAnimation() => Observable.Defer(() =>
    {
        var sound = SolvaneAudioPlayer.SE.Play("SE_1213");
        return Observable.FromRoutine(Grow).Ensure(() => sound.Stop());
    });

    private static float GetRatio(long exp, long needed) => needed <= 0 ? 1 : (float)exp / needed;

    private IEnumerator Grow()
    {
        for (var level = reply.BeforeCrafterLevel + 1; level <= reply.AfterCrafterLevel; level++)
        {
            yield return Fill(1, level == reply.BeforeCrafterLevel + 1 ? Easing.Of(EasingFamily.Exponential, EasingSide.In) : Easing.Of(EasingFamily.Cubic, EasingSide.InOut));
            Plate.ShowCrafter(reply.CraftCategory, level);
            LvupTextEffect.Stop(clear: false);
            LvupTextEffect.Play();
            SolvaneAudioPlayer.SE.Play("SE_0307");
            yield return Observable.Timer(LevelUpSeconds).ToWait();
            ExpGauge.Value.Value = level == reply.MaxLevel ? 1 : 0;
        }

        var after = GetRatio(reply.AfterCrafterCurrentGaugeExp, reply.AfterCrafterMaxGaugeExp);
        if (after > ExpGauge.Value.Value && reply.AfterCrafterLevel < reply.MaxLevel)
        {
            yield return Fill(after, Easing.Of(EasingFamily.Exponential, EasingSide.Out));
        }

        NextExp.ShowInPlace(true);
    }

    private StreamWait<Unit> Fill(float ratio, Easing easing) =>
        TweenFuncFloat.Add(SceneObject, FillSeconds, ratio, () => ExpGauge.Value.Value, value => ExpGauge.Value.Value = value).SetEasing(easing).OnCompleteAsObservable().ToWait();
}
