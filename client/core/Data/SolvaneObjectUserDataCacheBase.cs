using Solvane.Share.Logics;

namespace Solvane.Quorin.Data;

/// <summary>The player's possessions of one kind, each under its own key. Nobody is told of changes.</summary>
public abstract class SolvaneObjectUserDataCacheBase<TSolvaneObjectUserData, TKey>(IEnumerable<TSolvaneObjectUserData>? initialData) : DisposableLogicBase
    where TSolvaneObjectUserData : ISolvaneObjectUserData<TKey>
    where TKey : notnull
{
    public Dictionary<TKey, TSolvaneObjectUserData> ByKey { get; private set; } = (initialData ?? []).ToDictionary(data => data.Key);

    public IReadOnlyCollection<TSolvaneObjectUserData> All => ByKey.Values;

    /// <summary>Whoever holds the former content keeps it.</summary>
    public void ReplaceAll(TSolvaneObjectUserData[] allData) => ByKey = allData.ToDictionary(data => data.Key);

    public void ReplaceOrAdd(TSolvaneObjectUserData newData) => ByKey[newData.Key] = newData;

    public void ReplaceOrAdd(TSolvaneObjectUserData[] newDatas)
    {
        foreach (var data in newDatas)
        {
            ReplaceOrAdd(data);
        }
    }

    public void Remove(TKey key) => ByKey.Remove(key);
}
