/*
 * Decides who may fight whom, builds the fields and writes duels back to the players. A duel lives
 * both as a running field and as a record with each person in it; the record is set before the
 * field is built and lets TakeUp rebuild the field when it is gone. The field calls back with its
 * progress and outcomes, which are stored in turns taken through the fields. Beginning a new duel
 * first abandons the old one, either through its running field or by settling it directly.
 */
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
    /// <summary>
    /// The scale of a side that keeps its full strength, so 7,500 means three quarters.
    /// </summary>
    private const int Whole = 10_000;

    public void Fill(Player player, ExecutingBattleResponse record) => record.ExecutingColosseumBattle = ExecutingOf(player.Uid)!;

    /// <summary>The undecided duel that the player is in, or can take up because the server has stopped in the middle of it.</summary>
    public ExecutingColosseumBattleResponse? ExecutingOf(uint uid)
    {
        // A duel without a field still counts, because joining it will rebuild the field. One
        // whose field is there but decided or closed doesn't.
        if (players.Peek(uid)?.Colosseum.Duel is not { } duel || (fields.Find<DuelField>(duel.Id) is { } field && !field.Do(() => field.IsOpen)))
        {
            return null;
        }

        var opponent = duel.OpponentOf(uid);
        return new()
        {
            Uid = uid,
            BattleFieldId = duel.Id,
            HostingEndPoint = fields.EndPoint,
            TargetUid = opponent,
            BattleFieldType = duel.Type,
            IsShadowPlayer = residents.Uids.Contains(opponent) && duel.Type.IsRankingBattle(),
        };
    }

    /// <summary>The opponent of the player's next preliminary battle: one of the newest in town.</summary>
    public Player SparringPartnerOf(Player player) =>
        residents.All.OrderBy(static resident => resident.Exp).ElementAt(Math.Min(player.Colosseum.TutorialWins, league.Rules.TutorialWins));

    /// <summary>
    /// The fraction is dropped: at 80 percent, a power of 10,001 gives 8,000.
    /// </summary>
    public int SparringPowerOf(Player player) => records.PowerOf(player) * league.Rules.TutorialPowerPercent / 100;

    /// <summary>A duel against a side that the computer plays: the next preliminary one, or the one that matching has promised.</summary>
    public DuelField? OpenAgainstComputer(Player player, ColosseumPlayerBattleFieldType type, uint opponent)
    {
        // Preliminary duels end once the league is open to the player, and the uid has to be that
        // of the partner whose turn it is. Otherwise the request must match a pairing.
        if (type == ColosseumPlayerBattleFieldType.TutorialBattle && !league.IsOpenTo(player) && SparringPartnerOf(player) is { } partner && partner.Uid == opponent)
        {
            return Open(type, player, partner, powerLimit: null);
        }

        // Opponent and type both have to match the promise; without a promise nothing is opened.
        if (player.Colosseum.Pairing != new Pairing(opponent, type))
        {
            return null;
        }

        // Used up here, so one promise opens one duel.
        player.Colosseum.Pairing = null;
        return Open(type, player, players.Peek(opponent)!, powerLimit: null);
    }

    /// <summary>Who begins a duel has lost any that they have left behind.</summary>
    public DuelField Open(ColosseumPlayerBattleFieldType type, Player one, Player other, int? powerLimit)
    {
        var duel = new Duel(BattleFields.NewId(), type, one.Uid, other.Uid, powerLimit);
        // Residents are left out, so a duel is never recorded with them and their side is played
        // by the computer.
        foreach (var player in new[] { one, other }.Where(static player => !player.IsResident))
        {
            // Abandon reads the old duel, so it has to run before the new one replaces it.
            // LastResult is emptied afterwards, since settling the old duel may come first.
            Abandon(player);
            (player.Colosseum.Duel, player.Colosseum.LastResult) = (duel, null);
        }

        // The record must be set by now: a side counts as a person's only if the player's recorded
        // duel has this id.
        return Open(duel, one, other);
    }

    /// <summary>Goes on with a duel in which the server has stopped. None if the player isn't in such a one.</summary>
    public DuelField? TakeUp(Player player, string id) => player.Colosseum.Duel is { } duel && duel.Id == id && fields.Find<DuelField>(id) is null
        ? Open(duel, players.Get(duel.One), players.Get(duel.Other))
        : null;

    /// <summary>None for a rank that nobody guards.</summary>
    public PromotionField? OpenPromotion(Player player, int rank)
    {
        EnemySpawn[] enemies = [.. tables.ColosseumEnemy.Where(row => row.Rank == rank).Select(static row => new EnemySpawn(row.EnemyId, row.Level, row.Position))];
        if (enemies.Length == 0)
        {
            return null;
        }

        var field = new PromotionField(LineupOf(player, isPerson: true, powerLimit: null), rank, enemies, book, random.Next());
        ApplySeason(field);
        // Comes before Open, so that only the player's earlier promotion fields are closed and not
        // the new one.
        fields.CloseOf<PromotionField>(player.Uid);
        fields.Open(field);
        return field;
    }

    private static Elements ElementOf(ColosseumSpecialEffectType type) => type switch
    {
        ColosseumSpecialEffectType.Fire => Elements.Fire,
        ColosseumSpecialEffectType.Thunder => Elements.Thunder,
        ColosseumSpecialEffectType.Water => Elements.Water,
        ColosseumSpecialEffectType.Light => Elements.Light,
        ColosseumSpecialEffectType.Dark => Elements.Dark,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "A season only makes elements stronger."),
    };

    private void Abandon(Player player)
    {
        if (player.Colosseum.Duel is not { } left)
        {
            return;
        }

        if (fields.Find<DuelField>(left.Id) is { } field)
        {
            // The running field settles the duel itself after the forfeit, by way of its settle
            // callback. By then the player may already have a new duel on record.
            world.AfterCommit(() => field.Do(() => field.Forfeit(player.Uid)));
            return;
        }

        // No field is left to decide, so everybody still in the duel is settled at once: the one
        // who leaves loses and the other wins. It counts as fought if any progress was ever
        // stored.
        foreach (var uid in FightersOf(left))
        {
            Settle(left, new(uid, left.OpponentOf(uid), IsWon: uid != player.Uid, [], IsFought: left.Progress is not null));
        }
    }

    /// <summary>The people who are still in a duel.</summary>
    private uint[] FightersOf(Duel duel) => Array.FindAll([duel.One, duel.Other], uid => players.Peek(uid)?.Colosseum.Duel?.Id == duel.Id);

    private void Settle(Duel duel, DuelOutcome outcome)
    {
        var player = players.Get(outcome.Uid);
        // Clears only this duel. An outcome that arrives after the player has begun another must
        // not wipe the newer record.
        player.Colosseum.Duel = player.Colosseum.Duel?.Id == duel.Id ? null : player.Colosseum.Duel;
        rewards.Settle(player, players.Peek(outcome.Opponent)!, duel.Type, outcome.IsWon, outcome.Goisu, outcome.IsFought);
    }

    private DuelField Open(Duel duel, Player one, Player other)
    {
        // Progress is stored only with those whose record still has this duel's id, so a late
        // store can't overwrite a newer duel. Settling takes the outcomes as they come and leaves
        // that check to Settle.
        var field = new DuelField(
            duel,
            SideOf(one, other),
            SideOf(other, one),
            book,
            random.Next(),
            keep: progress => fields.TakeTurnAsync(() => Array.ForEach(FightersOf(duel), uid => players.Get(uid).Colosseum.Duel = duel with { Progress = progress })),
            settle: outcomes => fields.TakeTurnAsync(() => Array.ForEach(outcomes, outcome => Settle(duel, outcome))));
        // The season's bonuses go in before the field opens, so that the fight has them from its
        // start.
        ApplySeason(field);
        fields.Open(field);
        return field;

        // No resident is stronger than the person whom they meet: new players are weaker than all of them.
        Lineup SideOf(Player player, Player opponent) => LineupOf(player, isPerson: player.Colosseum.Duel?.Id == duel.Id, player.IsResident switch
        {
            true when duel.Type == ColosseumPlayerBattleFieldType.TutorialBattle => SparringPowerOf(opponent),
            true when duel.Type.IsRankingBattle() => records.PowerOf(opponent),
            _ => duel.PowerLimit,
        });
    }

    private Lineup LineupOf(Player player, bool isPerson, int? powerLimit) => new(player.Uid, player.Name, isPerson, player.ColosseumRole, [.. JobConstants.AllRoleTypes.Select(role =>
    {
        var deck = player.ColosseumDeck(role);
        // A deck above the limit is scaled down in proportion: 8,000 against a limit of 6,000
        // gives 7,500 ten-thousandths. A weaker deck isn't raised, and without a limit the
        // comparison is false, which leaves full strength. The product is a long because an int
        // would overflow from a limit of 214,749 on.
        var power = decks.PowerOf(player, deck).TotalPower();
        return (loadouts.Of(player, deck).Scaled(power > powerLimit ? (int)((long)powerLimit * Whole / power) : Whole), player.Colosseum.StrategyOf(role));
    })]);

    private void ApplySeason(ColosseumField field)
    {
        foreach (var effect in league.SpecialEffects)
        {
            // Assigned, not added: if two effects name the same element, the later one counts.
            field.Simulation.ElementBonuses[ElementOf(effect.SpecialEffectType)] = effect.ViewRate;
        }
    }
}
