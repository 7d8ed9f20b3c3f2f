using System.Collections;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>A line of text that stays on the battle screen for a while.</summary>
public sealed class BattleMessageView : ScriptComponent
{
    [Stored]
    private TextElement _message = null!;

    [Stored]
    private UIElement _background = null!;

    public void Show(string message, float seconds)
    {
        _message.Text = message;
        StopAllRoutines();
        StartRoutine(ShowRoutine(seconds));
    }

    private IEnumerator ShowRoutine(float seconds)
    {
        _background.ShowInPlace(true);
        yield return Wait.Seconds(seconds);
        _background.ShowInPlace(false);
    }
}
