using MessagePack;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>A world of the main quest and its areas.</summary>
[MessagePackObject]
public sealed class MainQuestWorldMap
{
    public MainQuestWorldMap()
    {
    }

    public MainQuestWorldMap(MainQuestWorldMapMasterResponse response)
    {
        WorldId = response.WorldId;
        Name = response.Name;
        AreasByAreaId = response.Areas.ToDictionary(area => area.AreaId);
    }

    [Key(0)]
    public int WorldId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Lists the areas in the order of the world.</summary>
    [Key(2)]
    public Dictionary<int, MainQuestAreaMapMasterResponse> AreasByAreaId { get; set; } = null!;
}
