/*
 * Keeps the navigation character's messages in a master table whose key is their category; several
 * messages may share one, so callers read groups and not single rows.
 */
using Solvane.Share.Responses.NaviChara;

namespace Solvane.Quorin.Data.NaviChara;

/// <summary>What the navigation character says.</summary>
public static class NaviCharaCampMessageMasterCache
{
    internal static readonly MasterTable<NaviCharaCampMessageCategory, NaviCharaCampMessageMasterResponse> Table =
        new(nameof(NaviCharaCampMessageMasterCache), data => data.NaviCharaCampMessageMasterResponses, message => message.NaviCharaCampMessageCategory);

    public static ILookup<NaviCharaCampMessageCategory, NaviCharaCampMessageMasterResponse> ByNaviCharaCampMessageCategory => Table.Groups;
}
