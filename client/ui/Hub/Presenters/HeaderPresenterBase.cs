using System.Collections;
using System.Globalization;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>What both headers show: money, rank and stamina.</summary>
public abstract class HeaderPresenterBase<T> : CommonPartPresenter<T>
    where T : HeaderBase
{
    private static readonly float[] PopScales = [1.2f, 1.3f, 1.2f, 1];
    private static readonly StaminaLook Usual = new(15, Color.Parse("#C20611"));
    private static readonly StaminaLook MoreThanFull = new(20, Color.Parse("#DE7D00"));

    [Stored]
    public TextElement GilText { get; set; } = null!;

    /// <summary>Lifts the money above its neighbours while it grows.</summary>
    [Stored]
    public Canvas? GilCanvas { get; set; }

    [Stored]
    public TextElement RankText { get; set; } = null!;

    [Stored]
    public Gauge NextRankGauge { get; set; } = null!;

    [Stored]
    public TextElement NextRankText { get; set; } = null!;

    [Stored]
    public Gauge StaminaGauge { get; set; } = null!;

    [Stored]
    public TextElement StaminaChargeTimeText { get; set; } = null!;

    [Stored]
    public TextElement StaminaText { get; set; } = null!;

    [Stored]
    public TextElement StaminaMaxText { get; set; } = null!;

    protected override string DefaultShowAnimationKey => "CampCommonHeaderSlideIn";

    protected override string DefaultHideAnimationKey => "CampCommonHeaderSlideOut";

    /// <summary>The canvas that steps back while the money grows.</summary>
    protected virtual Canvas? Neighbour => null;

    public override void Initialize(T header, SceneSharedParameters sceneShared)
    {
        header.IsEnable.CombineLatest(header.IsActive, static (isEnabled, isActive) => isEnabled && isActive)
            .SubscribeToShow(Element)
            .AddTo(LifetimeDisposables);

        var status = header.User.UserStatusInfo;
        ShowAmount(status.Gil, GilText, GilCanvas, Neighbour);
        status.Level.SubscribeToText(RankText, static level => $"Lv{level}").AddTo(LifetimeDisposables);
        header.StaminaGauge().Subscribe(Show).AddTo(LifetimeDisposables);
        status.UserAp.ChargeTime
            .SubscribeToText(StaminaChargeTimeText, static time => $"還有{time.Minutes:00}:{time.Seconds:00}")
            .AddTo(LifetimeDisposables);
        header.RankExpGauge().Subscribe(Show).AddTo(LifetimeDisposables);
    }

    /// <summary>Shows a new amount. One that grows takes a moment, pops, and stands above its neighbour for a while.</summary>
    /// <param name="getNum">Asked again when it pops: some of it may have been spent by then.</param>
    public static void PlayTextIncrementAnimation(TextElement text, Func<long> getNum, Canvas? highlightCanvas, Canvas? lowlightCanvas)
    {
        var newNum = getNum();
        if (!long.TryParse(text.Text, NumberStyles.Number, CultureInfo.InvariantCulture, out var shown) || newNum <= shown || newNum > int.MaxValue)
        {
            text.Text = Write(newNum);
            return;
        }

        highlightCanvas?.OverrideSorting = true;
        lowlightCanvas?.OverrideSorting = false;
        Routine.Start(Pop(text, getNum, highlightCanvas), text);
    }

    /// <summary>Follows an amount from now on.</summary>
    protected void ShowAmount<TNumber>(IReadOnlyReactiveProperty<TNumber> amount, TextElement text, Canvas? own, Canvas? other)
        where TNumber : struct, IConvertible
    {
        text.Text = Write(GetNum());
        amount.Skip(1).Subscribe(_ => PlayTextIncrementAnimation(text, GetNum, own, other)).AddTo(LifetimeDisposables);

        long GetNum() => amount.Value.ToInt64(null);
    }

    /// <summary>The same on every machine, since the amount is read back from there.</summary>
    private static string Write(long amount) => amount.ToString("#,0", CultureInfo.InvariantCulture);

    private static IEnumerator Pop(TextElement text, Func<long> getNum, Canvas? canvas)
    {
        yield return Wait.Seconds(0.5f);
        text.Text = Write(getNum());
        foreach (var scale in PopScales)
        {
            yield return Wait.Seconds(0.01f);
            text.Scale.Value = new(scale, scale);
        }

        yield return Wait.Seconds(10);
        canvas.Alive()?.OverrideSorting = false;
    }

    private void Show(Stamina stamina)
    {
        StaminaGauge.MaxValue.Value = stamina.Max;
        StaminaGauge.Value.Value = Math.Min(stamina.Current, stamina.Max);
        StaminaText.Text = $"{stamina.Current}";
        StaminaMaxText.Text = $"/{stamina.Max}";
        var look = stamina.Current > stamina.Max ? MoreThanFull : Usual;
        StaminaText.Source!.FontSize = look.FontSize;
        StaminaText.Source.OutlineColor = look.Outline;
        StaminaText.InvalidateMeasure();
        StaminaChargeTimeText.ShowInPlace(stamina.Current < stamina.Max);
    }

    private void Show(RankExp exp)
    {
        NextRankGauge.MaxValue.Value = exp.Next;
        NextRankGauge.Value.Value = Math.Min(exp.Current, exp.Next);
        NextRankText.Text = $"還有{exp.Next - exp.Current}";
    }

    private readonly record struct StaminaLook(int FontSize, Color Outline);
}
