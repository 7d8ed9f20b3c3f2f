namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>Alive or dead, as one record of the server has it. No two are equal, so listeners hear of every record.</summary>
public sealed class DeadStatus(DeadType dead, HpParameterChangeReason? deadReason)
{
    public DeadType Dead => dead;

    public HpParameterChangeReason? DeadReason => deadReason;
}
