using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>Fills a member's gauge and colours it. While something gives or takes over time, the colour swings and a light beats on the tip.</summary>
public sealed class GaugeTint : DisposableLogicBase
{
    public const float HealBlinkPeriod = 0.75f;
    public const float DamageBlinkPeriod = 0.5f;

    /// <summary>Lets the plain colour linger at the top of each swing.</summary>
    public const float WaveValueAdjustmentFactor = 1.3f;

    private const float GreenRate = 0.5f;
    private const float RedRate = 0.2f;

    public static readonly Color PoisonColor = new Color32(144, 63, 255);
    public static readonly Color RegeneColor = new Color32(86, 191, 255);

    private readonly HorizontalGauge gauge;
    private readonly Func<bool> isGiven;
    private readonly Func<bool> isTaken;
    private Color plainColor;
    private float counter;

    /// <summary>The light of a loss starts at its largest, so that it stands out beside that of a gain.</summary>
    private bool lossBeatsFirst;

    private GaugeTint(HorizontalGauge gauge, IReadOnlyReactiveProperty<float> rate, Func<float, Color>? colorOf, IObservable<bool> isOverTime, Func<bool> isGiven, Func<bool> isTaken)
    {
        (this.gauge, this.isGiven, this.isTaken, plainColor) = (gauge, isGiven, isTaken, gauge.GaugeImage.Color);
        gauge.Init(rate.Value);
        rate.Subscribe(value =>
        {
            (gauge.Value, plainColor) = (value, colorOf?.Invoke(value) ?? plainColor);
            Swing(0);
        }).AddTo(LifetimeDisposables);
        isOverTime.Select(isOn =>
        {
            counter = 0;
            Swing(0);
            return isOn ? Observable.EveryUpdate() : Observable.Empty<long>();
        }).Switch().Subscribe(_ => Swing(Time.DeltaTime)).AddTo(LifetimeDisposables);
    }

    /// <summary>The gauge of a boss keeps the colour that it has.</summary>
    public static GaugeTint ForHp(HorizontalGauge gauge, BattleMember member) => new(
        gauge,
        member.HpRate,
        member is Enemy { EnemyType: EnemyType.Boss } ? null : HpColor,
        member.StatusEffect.HasHealOrDamageHpOvertimeStatusEffect,
        member.StatusEffect.HasPositiveStatusEffectHealHpOverTime,
        member.StatusEffect.HasNegativeStatusEffectDamageOverTime);

    public static GaugeTint ForMp(HorizontalGauge gauge, BattleMember member) => new(
        gauge,
        member.MpRate,
        null,
        member.StatusEffect.HasMpHealingSpeedUpOrDownStatusEffect,
        member.StatusEffect.HasMpHealingSpeedUp,
        member.StatusEffect.HasMpHealingSpeedDown) { lossBeatsFirst = true };

    /// <summary>1 at 0, 0 at 1, and 1 again at 2.</summary>
    public static float CosineHalf2xWave(float seconds) => (MathF.Cos(seconds * MathF.PI) * 0.5f) + 0.5f;

    /// <summary>Green from half up, red below a fifth, and through yellow between them.</summary>
    public static Color HpColor(float rate)
    {
        var health = Math.Clamp((rate - RedRate) / (GreenRate - RedRate), 0, 1);
        return new Color(1 - health, health, 0).ByHsv(static color => color with { V = 1 });
    }

    /// <summary>Giving wins over taking, but both lights shine.</summary>
    private void Swing(float seconds)
    {
        var (gives, takes) = (isGiven(), isTaken());
        counter += seconds / (gives ? HealBlinkPeriod : DamageBlinkPeriod);
        var wave = CosineHalf2xWave(counter);
        var color = gives ? RegeneColor : takes ? PoisonColor : plainColor;
        gauge.GaugeImage.Color = Color.Lerp(color, plainColor, Math.Min(wave * WaveValueAdjustmentFactor, 1));
        gauge.GivingLight.Shine(gives, 1 - wave);
        gauge.TakingLight.Shine(takes, lossBeatsFirst ? wave : 1 - wave);
    }
}
