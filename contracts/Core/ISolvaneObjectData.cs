namespace Solvane.Share.Logics;

public interface ISolvaneObjectData;

public interface ICountedSolvaneObjectData : ISolvaneObjectData;

/// <summary>Data of the player's own that is stored under a unique key.</summary>
public interface ISolvaneObjectUserData<out TKey>
{
    TKey Key { get; }
}
