using MessagePack;
using MessagePack.Formatters;
using Solvane.Share.Responses.Character;

namespace Solvane.Share.Logics.Character;

/// <summary>Level and power of characters, by rank and growth pattern.</summary>
[MessagePackObject]
public class CharacterGrowLogics
{
    [Key(0)]
    [MessagePackFormatter(typeof(InterfaceLookupFormatter<int, CharacterLevelMasterResponse>))]
    public ILookup<int, CharacterLevelMasterResponse>? LevelMasterByRank { get; set; }

    [Key(1)]
    public GrowPatternCalculator Calculator { get; set; } = null!;
}
