namespace Engine;

/// <summary>Clicks in quick succession. The second may be the other half of a double-click; whoever goes on after that means each one.</summary>
public sealed class ClickRun
{
    private double begunAt = double.NegativeInfinity;
    private double lastAt = double.NegativeInfinity;

    /// <summary>The next click begins another run.</summary>
    internal bool IsOver => Time.RealtimeSinceStartup - lastAt > Input.DoubleClick;

    /// <summary>Notes a click, and tells whether it is the other half of a double-click.</summary>
    public bool TakeOtherHalf()
    {
        var isFirst = IsOver;
        lastAt = Time.RealtimeSinceStartup;
        if (isFirst)
        {
            begunAt = lastAt;
        }

        return !isFirst && lastAt - begunAt <= Input.DoubleClick;
    }
}
