namespace Solvane.Quorin.Areas.Battle.Scripts.BrokerEvents;

/// <summary>The field's model stands, and its views may build themselves.</summary>
public sealed record CreateFieldEventArgs;

public sealed record AddMemberEventArgs<TMember>(TMember Member)
    where TMember : BattleMember;

/// <summary>A member has left its party and is disposed.</summary>
public sealed record RemoveMemberEventArgs<TMember>(TMember Member)
    where TMember : BattleMember;

/// <summary>A member has left its party and lives on elsewhere.</summary>
public sealed record DetachMemberEventArgs<TMember>(TMember Member)
    where TMember : BattleMember;
