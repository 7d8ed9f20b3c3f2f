namespace Solvane.Quorin.Areas.Menu.Scripts;

/// <summary>Those whom the player has blocked, in the order in which it happened.</summary>
public sealed class UserBlackListCache : DisposableLogicBase
{
    public UserBlackListCache(uint[] uids) => ReplaceAll(uids);

    public List<uint> All { get; } = [];

    /// <summary>False for one who is blocked already.</summary>
    public bool Add(uint uid)
    {
        if (All.Contains(uid))
        {
            return false;
        }

        All.Add(uid);
        return true;
    }

    public bool Remove(uint uid) => All.Remove(uid);

    public void ReplaceAll(uint[] uids)
    {
        All.Clear();
        All.AddRange(uids);
    }
}
