/*
 * Draws a count as separate digit effects and sends animator triggers to those that have to move.
 * SetValue and Reactive go through Change, which publishes the value at once but draws it only
 * after DisplayDelay; a newer change replaces the waiting draw, and Hide or End cancels it.
 * Display lays the digits out from the last to the first, fits the clock to them and remembers
 * what it drew for the next comparison. Digit objects are made when needed and kept, and those not
 * in use are hidden.
 */
using Solvane.Quorin.Features.Effect;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>
/// The values index both colorLayers and the arrays of styles, and SetValue casts a plain number to
/// them. The order has to stay the same in all of these.
/// </summary>
public enum SkillCountColor
{
    Red,
    Blue,
    Yellow,
    Green,
}

public enum SkillCountVisibleStatus
{
    None,
    Visible,
    Hidden,

    /// <summary>The skill has come, and the count went with it.</summary>
    HiddenAnime,
}

/// <summary>The styles of skill counts, by <see cref="SkillCountColor"/>.</summary>
public interface IEnemyBattleParameters
{
    SkillCountImageNumber[] SkillCountImageNumbers { get; }

    SkillCountImageNumber[] SpecialSkillCountImageNumbers { get; }
}

/// <summary>
/// The turns until an enemy's skill, above the enemy. Only the digits that change move, and the last counts are large.
/// </summary>
public sealed class SkillCountSprite : ScriptComponent
{
    private const float DisplayDelay = 0.2f;

    /// <summary>How much larger the clock is with every further digit.</summary>
    private const float WidthPerDigit = 0.32f;
    private const float HeightPerDigit = 0.2f;

    private static readonly string[] colorLayers = ["SettingRed", "SettingBlue", "SettingYellow", "SettingGreen"];

    private readonly ReactiveProperty<SkillCountValue?> skillCount = new();
    private readonly SerialDisposable pending = new();
    private readonly List<EffectController> digits = [];
    private SkillCountVisibleStatus status;
    /// <summary>
    /// How many entries of digits are in use, counted from the last digit of the number. The list
    /// itself may be longer.
    /// </summary>
    private int digitCount;
    /// <summary>
    /// The count drawn last. It lags behind skillCount while a draw is waiting, and changed digits
    /// are judged against it.
    /// </summary>
    private int displayedCount;

    [Stored]
    public SkillCountImageNumber[] NormalSkillCountImageNumbers { get; set; } = [];

    [Stored]
    public SkillCountImageNumber[] SpecialSkillCountImageNumbers { get; set; } = [];

    /// <summary>The template of a digit.</summary>
    [Stored]
    public EffectController NumberPrefab { get; set; } = null!;

    [Stored]
    public int SortingOrder { get; set; }

    public IReadOnlyReactiveProperty<SkillCountValue?> SkillCount => skillCount;

    public int PreviousCount { get; private set; }

    public void Initialize(IEnemyBattleParameters enemyBattleParameters)
    {
        NormalSkillCountImageNumbers = enemyBattleParameters.SkillCountImageNumbers;
        SpecialSkillCountImageNumbers = enemyBattleParameters.SpecialSkillCountImageNumbers;
    }

    public void SetScale(float scale) => Transform.LocalScale = new(scale, scale, 1);

    /// <summary>Shows a count soon. Of those that come at the same time only the last is seen.</summary>
    public void SetValue(int value, int colorIndex, bool isSpecialSkill, bool isVisible)
    {
        // This is the count set before, whether or not it was ever drawn, and 0 if there was none.
        PreviousCount = skillCount.Value?.Count ?? 0;
        Change(new(value, (SkillCountColor)colorIndex, isSpecialSkill, false, isVisible));
    }

    /// <summary>Brings the count back with a movement of every digit.</summary>
    public void Reactive()
    {
        if (skillCount.Value is { } value)
        {
            Change(value with { ForceAction = true, IsVisible = true });
        }
    }

    public void Hide() => Leave("Hide", SkillCountVisibleStatus.Hidden);

    public void End() => Leave("End", SkillCountVisibleStatus.HiddenAnime);

    protected override void OnDestroyed() => pending.Dispose();

    /// <summary>
    /// The whole count decides, not the single digit: the 0 in 10 moves with "Normal".
    /// </summary>
    private static string TriggerFor(int count) => count switch
    {
        0 => "Zero",
        1 => "One",
        _ => "Normal",
    };

    private static Animator AnimatorOf(EffectController digit) => digit.GetComponentInChildren<Animator>(includeInactive: true)!;

    private static SkillCountImage ImageOf(EffectController digit) => digit.GetComponentInChildren<SkillCountImage>(includeInactive: true)!;

    private void Change(SkillCountValue value)
    {
        skillCount.Value = value;
        // Assigning to the serial disposable drops the timer before it. If 5 and then 4 come
        // within 0.2 seconds, only 4 is drawn.
        pending.Disposable = Observable.Timer(DisplayDelay).Subscribe(_ => Display(value));
    }

    private void Leave(string trigger, SkillCountVisibleStatus next)
    {
        // A draw still waiting would bring the count back after it has left.
        pending.Disposable = null;
        digits.Take(digitCount).ToList().ForEach(digit => AnimatorOf(digit).SetTrigger(trigger));
        status = next;
    }

    private void Display(SkillCountValue value)
    {
        // Padding lines the places up for comparison: 9 is "009" and 10 is "010". The sign is
        // dropped.
        var text = Math.Abs(value.Count).ToString("000");
        var former = Math.Abs(displayedCount).ToString("000");
        // For 0 the trimmed text is empty, and the lower bound of 1 keeps one digit on show.
        digitCount = Math.Max(1, text.TrimStart('0').Length);
        AddDigits();
        // After Hide or End, and before the first visible draw, there is nothing on show to
        // compare with, so every digit moves.
        var movesAll = value.ForceAction || status != SkillCountVisibleStatus.Visible;
        var x = 0f;
        for (var i = 0; i < digitCount; i++)
        {
            var renderer = Draw(digits[i], text[^(i + 1)] - '0', value);
            // The last digit stays at 0, and each further one goes left by its own width.
            x -= i == 0 ? 0 : renderer.Bounds.Size.X;
            digits[i].Transform.LocalPosition = digits[i].Transform.LocalPosition with { X = x };
            ImageOf(digits[i]).Clock.SceneObject.SetActive(i == 0);
            // From 12 to 11 only the last digit moves. The length check covers counts of more
            // digits than the former text, such as 1000 after 999.
            Move(AnimatorOf(digits[i]), value, value.IsVisible && (movesAll || i >= former.Length || text[^(i + 1)] != former[^(i + 1)]));
        }

        var clock = ImageOf(digits[0]).Clock;
        // Half of x is the middle between the outer digits: with x at -1 and a digit scale of 2,
        // the clock goes to -0.25.
        clock.LocalPosition = new(x / 2 / digits[0].Transform.LocalScale.X, 0, 0);
        // Two digits make the clock 1.32 times as wide and 1.2 times as high, three digits 1.64
        // and 1.4 times.
        clock.LocalScale = new(1 + (WidthPerDigit * (digitCount - 1)), 1 + (HeightPerDigit * (digitCount - 1)), 1);
        digits.Skip(digitCount).ToList().ForEach(static digit => AnimatorOf(digit).SetTrigger("Hide"));
        displayedCount = value.Count;
        // An invisible draw leaves the status alone, so a count that was hidden still moves as a
        // whole when it next becomes visible.
        status = value.IsVisible ? SkillCountVisibleStatus.Visible : status;
    }

    private void AddDigits()
    {
        while (digits.Count < digitCount)
        {
            var digit = NumberPrefab.SceneObject.Copy(Transform).GetComponent<EffectController>()!;
            QuorinUtility.SetLayer(SceneObject, digit.SceneObject, setChildLayer: true);
            digit.SortingOrderOffset = SortingOrder;
            digits.Add(digit);
        }

        foreach (var digit in digits.Where(static digit => digit.State.Value != EffectState.Play))
        {
            digit.Play();
        }
    }

    private SpriteRenderer Draw(EffectController digit, int number, SkillCountValue value)
    {
        var style = NormalSkillCountImageNumbers[(int)value.Color];
        var renderer = ImageOf(digit).TargetSprite;
        // Counts below 2 take the large glyph, or the usual one where the style has no large one.
        renderer.Sprite = value.Count < 2 ? style.GetLargeSprite(number) ?? style.GetSprite(number) : style.GetSprite(number);
        return renderer;
    }

    private void Move(Animator animator, SkillCountValue value, bool acts)
    {
        // A digit just copied may not have an initialised animator yet. Weights and trigger then
        // wait for the first update in which it is ready; otherwise they are set at once.
        animator.enabled = true;
        (animator.IsInitialized ? Observable.ReturnUnit() : Observable.EveryUpdate().FirstAsync(_ => animator.IsInitialized).ToUnit()).Subscribe(_ =>
        {
            SetLayer(animator, "SettingSpecial", value.IsSpecialSkill);
            for (var i = 0; i < colorLayers.Length; i++)
            {
                SetLayer(animator, colorLayers[i], i == (int)value.Color);
            }

            if (acts)
            {
                animator.SetTrigger(TriggerFor(value.Count));
            }
        }).AddTo(this);
    }

    private static void SetLayer(Animator animator, string name, bool isOn)
    {
        // The index is -1 when the animator has no layer of that name, and the call then does
        // nothing.
        if (animator.GetLayerIndex(name) is >= 0 and var layer)
        {
            animator.SetLayerWeight(layer, isOn ? 1 : 0);
        }
    }

    /// <param name="ForceAction">Every digit moves, changed or not.</param>
    public sealed record SkillCountValue(int Count, SkillCountColor Color, bool IsSpecialSkill, bool ForceAction, bool IsVisible);
}
