namespace Solvane.Share.HubResponses.Battle.Guild;

/// <summary>A field at the join, of either kind of guild battle.</summary>
public interface IGuildFieldResponse<TState>
{
    string BattleFieldId { get; }

    GuildBattleFieldType FieldType { get; }

    TState State { get; }

    double StartTimeLimitMilliseconds { get; }

    double RamainTimeLimitMilliseconds { get; }

    bool IsInitializeChargeTime { get; }
}

/// <summary>How the join to a field of either kind went.</summary>
public interface IGuildFieldJoinResult
{
    bool IsJoinSuccess { get; }

    ErrorMessageHubResponse ErrorMessage { get; }
}

/// <summary>How far a battle of either kind has come.</summary>
public interface IGuildFieldJoinStatus
{
    double TimeLimit { get; }

    double WaitingTime { get; }

    int[] ReserveMemberSkillIds { get; }
}

/// <summary>A member of a battle of either kind.</summary>
public interface IGuildFieldJoinStatusDetail
{
    bool IsConnected { get; }

    bool IsAuto { get; }

    bool IsFriendMemberResurrect { get; }

    PlayerBattleMemberParameterResponse ParameterResponse { get; }
}
