using Solvane.Share.Responses.Scenario;

namespace Solvane.Quorin.Data.Scenario;

/// <summary>Things that stories show. Their names say where they lie, so there is no table of them.</summary>
public static class ScenarioItemMasterCache
{
    public static ScenarioMasterResponseOnTheFlyDictionary<string, ScenarioItemMasterResponse> ById { get; } = new(id => new()
    {
        ScenarioItemId = id,
        Asset = new() { AssetBundleName = "scenarioitems", AssetName = id, AssetPath = $"Assets/ExternalResources/Textures/Scenario/ScenarioItems/{id}.tga" },
    });
}

/// <summary>The scripts of stories.</summary>
public static class ScenarioScriptMasterCache
{
    public static ScenarioMasterResponseOnTheFlyDictionary<string, ScenarioScriptMasterResponse> ById { get; } = new(id => new()
    {
        ScenarioScriptId = id,
        Asset = new() { AssetBundleName = "scenarioscripts", AssetName = id, AssetPath = $"Assets/ExternalResources/Data/ScenarioScripting/Story/{id}.txt" },
    });
}

/// <summary>Has a value for every key, made when it is first asked for.</summary>
public sealed class ScenarioMasterResponseOnTheFlyDictionary<TKey, TValue>(Func<TKey, TValue> factory)
    where TKey : notnull
{
    private readonly Dictionary<TKey, TValue> values = [];

    public TValue this[TKey key]
    {
        get => values.GetOrAdd(key, factory);
        set => values[key] = value;
    }

    public bool ContainsKey(TKey key) => this[key] is not null;

    public bool TryGetValue(TKey key, out TValue value)
    {
        value = this[key];
        return true;
    }
}
