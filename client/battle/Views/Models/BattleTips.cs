using System.Text.RegularExpressions;
using Solvane.Share.HubRequests.Battle.Common;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>A piece of advice that is shown after a victory. The battle is left only once it is read.</summary>
public sealed class BattleTips(TipsResponse response)
{
    private readonly ReactiveProperty<bool> isVisible = new(false);

    public string Title { get; } = response.Title;

    public string Message { get; } = Unescape(response.Message);

    public IReadOnlyReactiveProperty<bool> IsVisible => isVisible;

    public AsyncSubject<Unit> OkButtonClicked { get; } = new();

    /// <summary>Turns the escapes of a table's text into their characters. A text with a stray backslash stays as it is.</summary>
    public static string Unescape(string text)
    {
        try
        {
            return Regex.Unescape(text);
        }
        catch (RegexParseException)
        {
            return text;
        }
    }

    public void VisiblePanel() => isVisible.Value = true;

    public void OnClickOkButton()
    {
        OkButtonClicked.OnNext(Unit.Default);
        OkButtonClicked.OnCompleted();
        isVisible.Value = false;
    }
}
