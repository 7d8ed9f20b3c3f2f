namespace Engine;

/// <summary>Which state an animator plays on a layer, and how far it is.</summary>
/// <param name="ShortNameHash">Of the state's name; 0 for no state.</param>
/// <param name="FullPathHash">Of the names of layer, machines and state with dots between them.</param>
/// <param name="NormalizedTime">Grows by 1 with each round of the clip.</param>
/// <param name="Length">Of the clip, in seconds.</param>
public readonly record struct StateInfo(int ShortNameHash, int FullPathHash, float NormalizedTime, float Length, bool IsLooping)
{
    /// <summary>Whether this is the name or the full path of the state.</summary>
    public bool IsName(string name) => NameHash.Of(name) is var hash && (hash == ShortNameHash || hash == FullPathHash);
}
