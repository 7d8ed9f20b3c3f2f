using Solvane.Share.Logics;
using Solvane.Share.Responses.Battle;
using Solvane.Shared.Enums;
using Solvane.Shared.Responses.Colosseum;

namespace Solvane.Server.Battles;

/// <summary>Opens the colosseum's fields, and finds those in which a player has a seat.</summary>
internal sealed class Duels(
    BattleFields fields, BattleBook book, Loadouts loadouts, DeckRecords decks, ColosseumTables tables, League league, ColosseumRecords records,
    DuelRewards rewards, Players players, Residents residents, World world, Random random) : IFills<ExecutingBattleResponse>
{
    private const int Whole = 10_000;

    public void Fill(Player player, ExecutingBattleResponse record) => record.ExecutingColosseumBattle = ExecutingOf(player.Uid)!;

    /// <summary>The undecided duel that the player is in.</summary>
    public ExecutingColosseumBattleResponse? ExecutingOf(uint uid) => RunningOf(uid).Select(running => running.Field.Do(() =>
    {
        var opponent = running.Field.OpponentOf(running.Field.TeamOf(running.Seat)).Lineup;
        return new ExecutingColosseumBattleResponse
        {
            Uid = uid,
            BattleFieldId = running.Field.Id,
            HostingEndPoint = fields.EndPoint,
            TargetUid = opponent.Uid,
            BattleFieldType = running.Field.Type,
            IsShadowPlayer = !opponent.IsPerson && running.Field.Type.IsRankingBattle(),
        };
    })).FirstOrDefault();

    /// <summary>The opponent of the player's next preliminary battle: one of the newest in town.</summary>
    public Player SparringPartnerOf(Player player) =>
        residents.All.OrderBy(static resident => resident.Exp).ElementAt(Math.Min(player.Colosseum.TutorialWins, league.Rules.TutorialWins));

    public int SparringPowerOf(Player player) => records.PowerOf(player) * league.Rules.TutorialPowerPercent / 100;

    /// <summary>A duel against a side that the computer plays: the next preliminary one, or the one that matching has promised.</summary>
    public DuelField? OpenAgainstComputer(Player player, ColosseumPlayerBattleFieldType type, uint opponent)
    {
        if (type == ColosseumPlayerBattleFieldType.TutorialBattle && !league.IsOpenTo(player) && SparringPartnerOf(player) is { } partner && partner.Uid == opponent)
        {
            return Open(type, LineupOf(player, powerLimit: null), LineupOf(partner, SparringPowerOf(player)));
        }

        if (player.Colosseum.Pairing != new Pairing(opponent, type))
        {
            return null;
        }

        player.Colosseum.Pairing = null;
        return Open(type, player, players.Peek(opponent)!, powerLimit: null);
    }

    public DuelField Open(ColosseumPlayerBattleFieldType type, Player one, Player other, int? powerLimit) => Open(type, LineupOf(one, powerLimit), LineupOf(other, powerLimit));

    /// <summary>None for a rank that nobody guards.</summary>
    public PromotionField? OpenPromotion(Player player, int rank)
    {
        EnemySpawn[] enemies = [.. tables.ColosseumEnemy.Where(row => row.Rank == rank).Select(static row => new EnemySpawn(row.EnemyId, row.Level, row.Position))];
        if (enemies.Length == 0)
        {
            return null;
        }

        var field = new PromotionField(LineupOf(player, powerLimit: null), rank, enemies, book, random.Next());
        fields.Open(field);
        return field;
    }

    private IEnumerable<(DuelField Field, Seat Seat)> RunningOf(uint uid) =>
        from field in fields.All<DuelField>()
        let seat = field.Do(() => field.IsOpen ? field.Seats.FirstOrDefault(seat => seat.Uid == uid) : null)
        where seat is not null
        select (field, seat);

    /// <summary>Who begins a duel gives up any that they have left behind.</summary>
    private DuelField Open(ColosseumPlayerBattleFieldType type, Lineup one, Lineup other)
    {
        foreach (var (left, seat) in RunningOf(one.Uid).Concat(RunningOf(other.Uid)))
        {
            world.AfterCommit(() => left.Do(() => left.Forfeit(seat)));
        }

        var field = new DuelField(type, one, other, book, random.Next(), outcomes => fields.TakeTurnAsync(() =>
            Array.ForEach(outcomes, outcome => rewards.Settle(players.Get(outcome.Uid), players.Peek(outcome.Opponent)!, type, outcome.IsWon, outcome.Goisu))));
        fields.Open(field);
        return field;
    }

    private Lineup LineupOf(Player player, int? powerLimit) => new(player.Uid, player.Name, !player.IsResident, player.ColosseumRole, [.. JobConstants.AllRoleTypes.Select(role =>
    {
        var deck = player.ColosseumDeck(role);
        var power = decks.PowerOf(player, deck).TotalPower();
        var loadout = loadouts.Of(player, deck).Scaled(power > powerLimit ? (int)((long)powerLimit * Whole / power) : Whole);
        ApplySpecialEffects(loadout);
        return (loadout, player.Colosseum.StrategyOf(role));
    })]);

    /// <summary>The season's elements hit everybody harder.</summary>
    private void ApplySpecialEffects(Loadout loadout)
    {
        var resist = loadout.Status.ElementResist;
        resist.Fire -= RateOf(ColosseumSpecialEffectType.Fire);
        resist.Thunder -= RateOf(ColosseumSpecialEffectType.Thunder);
        resist.Water -= RateOf(ColosseumSpecialEffectType.Water);
        resist.Light -= RateOf(ColosseumSpecialEffectType.Light);
        resist.Dark -= RateOf(ColosseumSpecialEffectType.Dark);

        int RateOf(ColosseumSpecialEffectType type) => Array.Find(league.SpecialEffects, effect => effect.SpecialEffectType == type)?.ViewRate ?? 0;
    }
}
