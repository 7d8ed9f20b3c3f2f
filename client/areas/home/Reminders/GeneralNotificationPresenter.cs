using System.Collections;
using System.Globalization;
using Solvane.Quorin.Features.UI.EngineUI;
using Solvane.Quorin.Features.UI.Notification;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Notification.Presenter;

/// <summary>The banner over every screen. It pops up, stays for a while and fades.</summary>
public class GeneralNotificationPresenter : ScriptComponent
{
    private const int Steps = 5;
    private const float HoldTime = 3;

    [Stored]
    public UIElement Panel { get; set; } = null!;

    [Stored]
    public TextElement Text { get; set; } = null!;

    private GraphicGroup Graphics => field.Alive() ?? (field = GetComponent<GraphicGroup>()!);

    public void Initialize()
    {
        SetScale(0);
        SetAlpha(1);
        Panel.Visibility.Value = Visibility.Hidden;
    }

    public void SetScale(float scale) => Panel.Transform.LocalScale = new(scale, scale, 1);

    public void SetAlpha(float alpha) => Graphics.SetColor(Graphics.CanvasRenderer!.Color.WithAlpha(alpha), false);

    /// <summary>Shows a message when subscribed, and yields when the banner is gone again.</summary>
    public IObservable<Unit> ShowMessage(GeneralNotificationMessage message) => Observable.FromRoutine(() => Show(message));

    private static int MinutesUntil(DateTime? start) =>
        start is { } time ? Math.Max(0, (int)Math.Ceiling((time - SystemClock.Now).TotalMinutes)) : 0;

    private IEnumerator Show(GeneralNotificationMessage message)
    {
        // No format string: the text may come from the server, with braces of its own.
        Text.Text = message.Message.Replace("{0}", MinutesUntil(message.StartDate).ToString(CultureInfo.InvariantCulture));
        SetScale(0);
        SetAlpha(1);
        Panel.Visibility.Value = Visibility.Visible;
        for (var step = 1; step <= Steps; step++)
        {
            yield return null;
            SetScale((float)step / Steps);
        }

        yield return Wait.Seconds(HoldTime);
        for (var step = Steps - 1; step >= 0; step--)
        {
            yield return null;
            SetAlpha((float)step / Steps);
        }

        Panel.Visibility.Value = Visibility.Hidden;
    }
}
