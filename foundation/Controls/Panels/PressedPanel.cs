namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Lays its children over each other and sinks with them while the control around it is pressed.</summary>
public sealed class PressedPanel : Panel
{
    private Selectable? control;
    private float sunk;

    /// <summary>How far it sinks.</summary>
    [Stored]
    public float Depth { get; set; } = 6;

    /// <summary>How many seconds it takes to sink.</summary>
    [Stored]
    public float DownTime { get; set; } = 0.08f;

    /// <summary>How many seconds it takes to come up again.</summary>
    [Stored]
    public float UpTime { get; set; } = 0.12f;

    protected override void OnActivate()
    {
        base.OnActivate();
        control = GetComponentInParent<Selectable>();
    }

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        Sink(0);
    }

    protected override void OnUpdate()
    {
        if (control is { IsAlive: true, State: SelectableState.Pressed })
        {
            Sink(Math.Min(1, sunk + (Time.UnscaledDeltaTime / DownTime)));
        }
        else if (sunk > 0)
        {
            Sink(Math.Max(0, sunk - (Time.UnscaledDeltaTime / UpTime)));
        }
    }

    protected override RectTransformSettings ConvertOverride(ConvertContext parentContext)
    {
        var settings = base.ConvertOverride(parentContext);
        settings.OffsetMinY -= Depth * sunk;
        settings.OffsetMaxY -= Depth * sunk;
        return settings;
    }

    private void Sink(float share)
    {
        if (sunk != share)
        {
            sunk = share;
            InvalidateConvert();
        }
    }
}
