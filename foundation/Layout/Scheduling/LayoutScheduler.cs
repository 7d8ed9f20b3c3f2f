using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Talmet.Quorin.Components.UI;

/// <summary>
/// Renews the layout of all dirty roots, once a frame after all updates and whenever asked. A root that changes while
/// it is laid out gets further turns, up to a bound.
/// </summary>
public sealed class LayoutScheduler
{
    private const int MostCycles = 3;
    private const int MostMeasures = 10;
    private const int MostConverts = 3;

    /// <summary>A root that follows another may come to rest a few frames after it.</summary>
    private const int MostLayouts = 30;

    private static readonly Logger Logger = new("TalUI." + nameof(LayoutScheduler));

    private readonly List<UISystem> systems = [];
    private readonly Queue<UISystem> measuring = new();
    private readonly Queue<UISystem> converting = new();
    private readonly Dictionary<UISystem, int> turns = [];
    private readonly HashSet<UISystem> updated = [];

    /// <summary>The roots that the last layout left dirty, and how many in a row have done so.</summary>
    private readonly Dictionary<UISystem, int> unsettled = [];
    private readonly Subject<UISystem> layoutUpdated = new();
    private IDisposable? schedule;
    private int suspensions;
    private bool isRunning;

    private LayoutScheduler()
    {
    }

    public static LayoutScheduler Instance { get; } = new();

    /// <summary>Every root that a layout renewed, after that layout.</summary>
    public IObservable<UISystem> LayoutUpdated => layoutUpdated;

    private bool IsRequiredLayout
    {
        get
        {
            foreach (var system in systems)
            {
                if (system.IsLayoutDirty)
                {
                    return true;
                }
            }

            return false;
        }
    }

    public void Register(UISystem system)
    {
        if (!systems.Contains(system))
        {
            systems.Add(system);
        }
    }

    public void Unregister(UISystem system)
    {
        systems.Remove(system);
        unsettled.Remove(system);
    }

    /// <summary>Has the layout renewed every frame from now on.</summary>
    public void StartSchedule() => schedule ??= Loop.Add(FramePhase.LateUpdate, () => Layout("LateUpdate"));

    public void Layout(string layoutReason) => Layout(layoutReason, false);

    /// <summary>Renews all dirty roots now. If forced, every rectangle is written, changed or not.</summary>
    public void Layout(string layoutReason, bool forceConvert)
    {
        if (suspensions > 0 || isRunning || !(forceConvert || IsRequiredLayout))
        {
            return;
        }

        if (Logger.WritesDebug)
        {
            Logger.VerboseFormat("Layout start by reason [{0}]", layoutReason);
        }

        var start = Stopwatch.GetTimestamp();
        Collect(forceConvert);
        isRunning = true;
        try
        {
            RunCycles();
            ReportUnsettled();
        }
        finally
        {
            isRunning = false;
            measuring.Clear();
            converting.Clear();
        }

        Publish(layoutReason, start);
    }

    /// <summary>While the result is undisposed, no layout runs; one asked for meanwhile is dropped.</summary>
    public IDisposable RequestLayoutSuspend()
    {
        suspensions++;
        return Disposable.Create(() => suspensions--);
    }

    /// <summary>Gives a root that became dirty during the layout another turn.</summary>
    internal void RequeueMeasure(UISystem system)
    {
        if (isRunning)
        {
            measuring.Enqueue(system);
        }
    }

    /// <summary>Gives a root that became dirty during the layout another turn.</summary>
    internal void RequeueConvert(UISystem system)
    {
        if (isRunning)
        {
            converting.Enqueue(system);
        }
    }

    private void Collect(bool forceConvert)
    {
        systems.RemoveAll(static system => !system.IsAlive || system.IsDisposed);
        foreach (var system in systems)
        {
            if (forceConvert)
            {
                system.InvalidateConvert(true);
            }

            system.StepProfiler.Reset();
            if (system.MeasureDirty || system.ArrangeDirty)
            {
                measuring.Enqueue(system);
            }

            if (system.ConvertDirty)
            {
                converting.Enqueue(system);
            }
        }
    }

    private void RunCycles()
    {
        for (var cycle = 1; cycle <= MostCycles && measuring.Count + converting.Count > 0; cycle++)
        {
            if (cycle > 1 && unsettled.Count == 0)
            {
                Logger.WarningFormat("Layout Loop: {0} times (It is not a normal flow). ", cycle);
            }

            MeasureAndArrange();
            Convert();
        }
    }

    private void MeasureAndArrange()
    {
        turns.Clear();
        while (measuring.TryDequeue(out var system))
        {
            var turn = TakeTurn(system);
            if (turn == MostMeasures)
            {
                Warn(system, "Abort Measure & Arrange Loop: {0} times. ", turn);
                return;
            }

            if (turn == 3)
            {
                Warn(system, "Measure & Arrange Loop: {0} times (It is not a normal flow). ", turn);
            }

            system.Measure();
            system.Arrange();
            updated.Add(system);
        }
    }

    private void Convert()
    {
        turns.Clear();
        while (converting.TryDequeue(out var system))
        {
            var turn = TakeTurn(system);
            if (turn == MostConverts)
            {
                Warn(system, "Abort Convert Loop: {0} times. ", turn);
                return;
            }

            if (turn == 2)
            {
                Warn(system, "Convert Loop: {0} times (It is not a normal flow). ", turn);
            }

            system.Convert();
            updated.Add(system);
        }
    }

    private int TakeTurn(UISystem system) => ++CollectionsMarshal.GetValueRefOrAddDefault(turns, system, out _);

    private void Warn(UISystem system, string format, int count)
    {
        if (!unsettled.ContainsKey(system))
        {
            Logger.WarningFormat(format, count);
        }
    }

    /// <summary>Names the element behind a layout that never settles, once; the root is tried again every frame.</summary>
    private void ReportUnsettled()
    {
        foreach (var system in systems)
        {
            if (!system.IsLayoutDirty)
            {
                unsettled.Remove(system);
            }
            else if (++CollectionsMarshal.GetValueRefOrAddDefault(unsettled, system, out _) == MostLayouts)
            {
                var restless = system.FindRestless();
                Logger.Warning($"{restless.SceneObject.Path} changes each time it is laid out, so that the layout never settles.", restless);
            }
        }
    }

    private void Publish(string layoutReason, long start)
    {
        if (updated.Count == 0)
        {
            return;
        }

        if (Logger.WritesDebug)
        {
            Logger.VerboseFormat("Layout {0} complete [{1}ms]", layoutReason, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        UISystem[] told = layoutUpdated.HasObservers ? [.. updated] : [];
        updated.Clear();
        foreach (var system in told)
        {
            layoutUpdated.OnNext(system);
        }
    }
}
