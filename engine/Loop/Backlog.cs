using System.Diagnostics;

namespace Engine;

/// <summary>Pieces of work that are done while frames have time. Where no frame ever has, every fifth gives them a little.</summary>
internal sealed class Backlog(Func<bool> hasWork, Action doPiece)
{
    private const int LongestWait = 4;

    private int framesWaited;

    /// <summary>Once a frame.</summary>
    public void Work()
    {
        if (!hasWork() || (FrameBudget.IsSpent && framesWaited++ < LongestWait))
        {
            return;
        }

        framesWaited = 0;
        var start = Stopwatch.GetTimestamp();
        do
        {
            try
            {
                doPiece();
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
        while (hasWork() && !FrameBudget.IsSpentSince(start));
    }
}
