namespace Assets.Scripts.Areas.Battle.Scripts;

/// <summary>How often the server has asked for the same thing.</summary>
public sealed class WaitForSyncCounter
{
    private readonly Dictionary<long, int> countById = [];

    public int GetCurrentCount(long id) => countById.GetValueOrDefault(id);

    public int Increment(long id) => countById[id] = GetCurrentCount(id) + 1;

    public int Decrement(long id) => countById[id] = GetCurrentCount(id) - 1;

    public void AllClear() => countById.Clear();
}
