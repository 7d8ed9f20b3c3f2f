using System.Globalization;
using Solvane.Quorin.Features.UI.Controls;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>Which numbers the player may choose, and how they read.</summary>
/// <param name="decimalPlace">How many digits stand behind the point. The number itself stays whole.</param>
public class InputVariableDigitNumPresetnterArgs(int decimalPlace, int maxNum, int minNum, string prefix, string suffix, int minDigit = 1)
{
    public int DecimalPlace { get; set; } = decimalPlace;

    public int MaxNum { get; set; } = maxNum;

    public int MinNum { get; set; } = minNum;

    public string Prefix { get; set; } = prefix;

    public string Suffix { get; set; } = suffix;

    /// <summary>The least number of digits that are seen.</summary>
    public int MinDigit { get; set; } = minDigit;
}

/// <summary>Lets the player choose a number with a plus and a minus button for each digit.</summary>
public class InputVariableDigitNumPresetnter : SolvanePresenterBase<InputVariableDigitNumPresetnterArgs>
{
    private readonly List<InputDigitNumElement> digitElementList = [];

    [Stored]
    public InputDigitNumElement InputDigitNumElementPrefab { get; set; } = null!;

    [Stored]
    public SceneObject InputDigitPeriodPrefab { get; set; } = null!;

    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public TextElement PrefixText { get; set; } = null!;

    [Stored]
    public TextElement SuffixText { get; set; } = null!;

    /// <summary>New settings begin with the least number. Without any there is nothing to choose.</summary>
    public ReactiveProperty<InputVariableDigitNumPresetnterArgs?> Setting { get; } = new();

    public ReactiveProperty<int> CurrentNum { get; } = new();

    public override void Initialize(InputVariableDigitNumPresetnterArgs presenterArgument, SceneSharedParameters sceneShared)
    {
        Setting.Value = presenterArgument;
        Setting.Subscribe(Rebuild).AddTo(LifetimeDisposables);
        CurrentNum.Subscribe(Refresh).AddTo(LifetimeDisposables);
    }

    public void SetTextColor(Color color) => digitElementList.ForEach(digit => digit.Number.GetComponent<Text>()!.Color = color);

    private void Rebuild(InputVariableDigitNumPresetnterArgs? setting)
    {
        foreach (var former in Root.Transform.Children.ToArray())
        {
            former.SceneObject.DestroyDetached();
        }

        digitElementList.Clear();
        this.Show(setting is not null);
        if (setting is null)
        {
            return;
        }

        for (var place = Math.Max(setting.MinDigit, Written(setting.MaxNum).Length); place > 0; place--)
        {
            AddDigit(setting, place);
            if (setting.DecimalPlace != 0 && place == setting.DecimalPlace + 1)
            {
                Root.AddCopy(InputDigitPeriodPrefab, Root.Transform.ChildCount);
            }
        }

        CurrentNum.SetValueAndForceNotify(setting.MinNum);
        (PrefixText.Text, SuffixText.Text) = (setting.Prefix, setting.Suffix);
    }

    private void AddDigit(InputVariableDigitNumPresetnterArgs setting, int place)
    {
        var digit = Root.AddCopy(InputDigitNumElementPrefab.SceneObject, Root.Transform.ChildCount).GetComponent<InputDigitNumElement>()!;
        digit.Initialize(place);
        digit.Plus.OnClickAsObservable().Subscribe(_ => CurrentNum.Value = (int)Math.Min((long)CurrentNum.Value + digit.Value, setting.MaxNum)).AddTo(digit);
        digit.Minus.OnClickAsObservable().Subscribe(_ => CurrentNum.Value = (int)Math.Max((long)CurrentNum.Value - digit.Value, setting.MinNum)).AddTo(digit);
        digitElementList.Add(digit);
    }

    private void Refresh(int number)
    {
        var text = Written(number);
        foreach (var digit in digitElementList)
        {
            digit.Number.Text = digit.Digit > text.Length ? "0" : text[^digit.Digit].ToString();
            digit.Minus.Interactable = Setting.Value!.MinNum < number;
            digit.Plus.Interactable = number < Setting.Value.MaxNum;
        }
    }

    private static string Written(int number) => number.ToString(CultureInfo.InvariantCulture);
}
