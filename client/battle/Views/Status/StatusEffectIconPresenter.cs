using Solvane.Quorin.Areas.Battle.Scripts.Effect;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The picture of a status effect with its level, and how often it will still work.</summary>
public sealed class StatusEffectIconPresenter : SolvanePresenterBase<StatusEffectIcon>
{
    private const string RomanNumbers = "ⅠⅡⅢⅣⅤⅥⅦⅧⅨⅩ";

    [Stored]
    private Image _image = null!;

    [Stored]
    private Text _level = null!;

    [Stored]
    private Text _remainCount = null!;

    [Stored]
    private StatusEffectIconFlashTimer _flashTimer = null!;

    /// <summary>The colour of the numbers of a bad effect; those of a good one keep their own.</summary>
    [Stored]
    private Color _downColor = Color.White;

    public int RemainMilliseconds { get; private set; }

    /// <summary>Numbers go from 1 to 10.</summary>
    public static string GetNumberText(int number, bool isRomanNumber)
    {
        var shown = Math.Clamp(number, 1, RomanNumbers.Length);
        return isRomanNumber ? $"{RomanNumbers[shown - 1]}" : $"{shown}";
    }

    public override void Initialize(StatusEffectIcon icon, SceneSharedParameters sceneShared)
    {
        RemainMilliseconds = icon.RemainMilliseconds.Value;
        if (!icon.IsPositiveStatusEffectViewType && !icon.IsStunBarrier)
        {
            _level.Color = _remainCount.Color = _downColor;
        }

        icon.IconSprite.SubscribeToImage(_image).AddTo(LifetimeDisposables);
        icon.IsFlash.Where(static isFlashing => isFlashing).Subscribe(_ => _flashTimer.enabled = true).AddTo(LifetimeDisposables);
        ShowNumber(_level, icon.ViewLevel is { } level ? Observable.Return(level) : icon.Level, false);
        ShowNumber(_remainCount, icon.IsStunBarrier ? Observable.Return(0) : icon.RemainCount, true);
    }

    private void ShowNumber(Text text, IObservable<int> numbers, bool isRomanNumber) =>
        numbers.Subscribe(number => text.text = number > 0 ? GetNumberText(number, isRomanNumber) : "").AddTo(LifetimeDisposables);
}

/// <summary>While it is enabled, the icon of an effect that is about to end blinks, in step with all others.</summary>
[RequiresComponent(typeof(CanvasGroup))]
public sealed class StatusEffectIconFlashTimer : ScriptComponent
{
    public const float BlinkDuration = 0.5f;

    /// <summary>Rises from 0 to 1 and falls again once in each period.</summary>
    public static float Swell(float period) => 1 - MathF.Pow((2 * (float)(Time.Now / period % 1)) - 1, 2);

    protected override void OnUpdate() => GetComponent<CanvasGroup>()!.Alpha = Swell(BlinkDuration);
}
