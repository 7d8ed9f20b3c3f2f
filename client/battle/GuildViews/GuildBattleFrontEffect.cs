/*
 * Places announcements on demand and plays them in front of the field. Each call places effects of
 * its own, so only the battle's parameters are kept between calls. Initialize has to come before
 * PlayGuildBattleEndCount, which takes its images of digits from them. The climax places three
 * effects hidden and plays them in a chain, while the others play as soon as they are placed.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Share.HubResponses.Battle.Guild;

namespace Solvane.Quorin.Areas.Battle.Components.Guild;

/// <summary>The announcements in front of a guild battle.</summary>
public sealed class GuildBattleFrontEffect : TalmetBehaviour
{
    private GuildBattleParameters _battleParameters = null!;

    public void Initialize(GuildBattleParameters battleParameters) => _battleParameters = battleParameters;

    public void PlayPhaseStart() => BattleEffectAssets.ColosseumFront("VfxColosseumBattleStart").PlaceAsync(this).Subscribe(static effect =>
    {
        effect.EndActionType = EffectEndActionType.Destroy;
        effect.Play();
        SolvaneAudioPlayer.SE.Play("SE_0501");
    });

    public void PlayPhaseEnd() => BattleEffectAssets.GuildFront("VfxBattleEnd").PlaceAsync(this).Subscribe(static effect => effect.Play());

    /// <summary>Tells how much is left, what TP that brings, and by how much damage grows: one after the other.</summary>
    public void PlayGuildBattleEndCount(GuildBattleClimaxResponse climaxResponse) => Observable
        .Zip(PlaceHidden("VfxGuildBattleEndCount_2"), PlaceHidden("VfxGuildBattleBonusCount"), PlaceHidden("VfxGuildBattleDamageUp"))
        .SelectMany(effects =>
        {
            // Zip gives the three in the order in which they were asked for, and only when all are
            // placed, so every figure is set before the first effect plays.
            var time = effects[0].GetComponent<ClimaxRemainTimeEffect>()!;
            ShowMinutes(time.RemainMinutes, climaxResponse.RemainMinutes, time.OneMinutesImage, time.TwoMinutesImage);
            effects[1].GetComponent<ClimaxHealTpEffect>()!.Show(climaxResponse.HealTp, climaxResponse.SituationState, _battleParameters.ClimaxTpHealImageNumber);
            effects[2].GetComponent<DamageUpEffect>()!.SetNumber((float)climaxResponse.DamageMultipleRate);
            return effects.Select(PlayToEnd).Concat();
        })
        .Subscribe().AddTo(LifetimeDisposables);

    public void PlaySpSkillUp(GuildBattleSpSkillRateBoostResponse response) => BattleEffectAssets.GuildFront("VfxGuildBattleSPSkillUp_2").PlaceAsync(this).Subscribe(effect =>
    {
        var boost = effect.GetComponent<SpSkillRateBoostEffect>()!;
        ShowMinutes(boost.BoostMinutes, response.BoostMinutes, boost.OneMinutesImage, boost.TwoMinutesImage);
        effect.Play();
    });

    private static void ShowMinutes(SpriteRenderer figure, int? minutes, Sprite one, Sprite two)
    {
        // Only 1 and 2 have an image. Null, 0 or 3 hides the figure, and the sprite for two that
        // it then gets isn't seen.
        figure.SceneObject.SetActive(minutes is 1 or 2);
        figure.Sprite = minutes == 1 ? one : two;
    }

    /// <summary>
    /// Defer holds Play back until Concat subscribes, or all three would start at once. Take(1)
    /// completes at the first end signal, which lets Concat go on to the next effect.
    /// </summary>
    private static IObservable<EffectController> PlayToEnd(EffectController effect) => Observable.Defer(() =>
    {
        effect.Play();
        return effect.EndEffectAsObservable().Take(1);
    });

    private IObservable<EffectController> PlaceHidden(string name) => BattleEffectAssets.GuildFront(name).PlaceAsync(this).Do(static effect =>
    {
        effect.EndActionType = EffectEndActionType.Destroy;
        effect.SceneObject.SetActive(false);
    });
}
