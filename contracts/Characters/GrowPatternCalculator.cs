using MessagePack;
using MessagePack.Formatters;
using Solvane.Share.Responses.Character;

namespace Solvane.Share.Logics;

/// <summary>Evaluates the level bands of growth patterns.</summary>
[MessagePackObject]
public class GrowPatternCalculator
{
    [Key(0)]
    [MessagePackFormatter(typeof(InterfaceLookupFormatter<int, GrowPatternMasterResponse>))]
    public ILookup<int, GrowPatternMasterResponse>? masterByGrowPatternId { get; set; }
}
