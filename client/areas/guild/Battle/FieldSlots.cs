using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>A place on a field for which a member can be reserved.</summary>
/// <param name="Model">Who has it; none if it is free.</param>
public sealed record ReservedFieldPlayerPresenterArgs(GuildUserResponse? Model, IReadOnlyReactiveProperty<GuildBattleFieldType> FieldType, PlayerPosition Position);

/// <summary>A place on a field of a battle that is about to begin.</summary>
/// <param name="Model">Who has it; none if it is free.</param>
public sealed record GuildBattleFieldPlayerPresenterArgs(GuildBattleUserResponse? Model, IReadOnlyReactiveProperty<GuildBattleFieldType> FieldType, PlayerPosition Position);
