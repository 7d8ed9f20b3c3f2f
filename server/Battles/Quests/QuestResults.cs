using Solvane.Rpc;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Battle;
using static Solvane.Share.Enums.QuestBattleResultFlags;

namespace Solvane.Server.Battles;

/// <summary>Pays for a quest battle when it ends, and keeps the record of it until the client fetches that.</summary>
internal sealed class QuestResults(
    BattleBook book,
    QuestBook quests,
    QuestClears clears,
    QuestFares fares,
    QuestMissions missions,
    BattleTalk talk,
    Players players,
    CharacterRecords characters,
    Ranks ranks,
    Possessions possessions,
    Deeds deeds,
    Hooks hooks,
    Random random)
{
    /// <summary>For each other player in the party.</summary>
    private const int FriendPoints = 10;

    /// <summary>Everybody's luck, to which accessories and the day's fortune add. In tenths of a percent it is the chance of a luck chest; what is above the whole is the second's.</summary>
    private const int BaseLuck = 300;

    private const int Certain = 1000;

    private const int MostLuckChests = 2;

    private static readonly QuestBattleRewardCategory[] chainChests =
        [QuestBattleRewardCategory.ChainOneStar, QuestBattleRewardCategory.ChainTwoStars, QuestBattleRewardCategory.ChainThreeStars];

    /// <summary>Also for battles that a client has fought by itself.</summary>
    public void Grant(Player player, QuestOutcome outcome)
    {
        (player.Battles.Result, player.Battles.IsResultFetched) = (null, false);
        var battle = outcome.Battle;
        var entrant = battle.Party.First(entrant => entrant.Uid == player.Uid);
        if (outcome.Reason is { } reason && !reason.HasReward())
        {
            fares.Refund(player, entrant.Fare!);
            hooks.Tell(new QuestBattleEnded(player, outcome, null));
            return;
        }

        var result = Pay(player, entrant, quests.FindBattle(battle.Quest)!, outcome);
        foreach (var defeats in battle.Defeats.CountBy(static defeat => defeat.EnemyId))
        {
            deeds.Report(player, Deed.DefeatEnemy, defeats.Value, defeats.Key);
        }

        deeds.Report(player, Deed.ClearQuestTogether, result is { IsClear: true, Users.Length: > 1 } ? 1 : 0);
        hooks.Tell(new QuestBattleEnded(player, outcome, result));
        player.Battles.Result = Payload.Serialize(result);
    }

    /// <summary>
    /// The unseen result, with the player as they are now. Without one, a record that isn't valid. It stays until <see cref="PutAway"/>,
    /// as the game may end before the player has seen it.
    /// </summary>
    public BattleResultResponse HandOver(Player player)
    {
        if (player.Battles.Result is not { } stored)
        {
            return new();
        }

        player.Battles.IsResultFetched = true;
        return Complete(player, Payload.Deserialize<BattleResultResponse>(stored));
    }

    /// <summary>Whoever got the result goes on to something else. A game that never heard the answer starts over, and asks again before that.</summary>
    public static void PutAway(Player player)
    {
        if (player.Battles.IsResultFetched)
        {
            (player.Battles.Result, player.Battles.IsResultFetched) = (null, false);
        }
    }

    /// <summary>Adds the player as they are now.</summary>
    public BattleResultResponse Complete(Player player, BattleResultResponse result)
    {
        result.UserDataOfQuestRewards = possessions.Of(player);
        result.AfterUser = result.UserDataOfQuestRewards.User;
        result.AfterUserCharacters = result.UserDataOfQuestRewards.Characters;
        result.UserQuestStatusResponse = QuestStatuses.Of(player);
        return hooks.Fill(player, result);
    }

    public static int LuckOf(Loadout loadout) => BaseLuck + loadout.Luck + loadout.Fortune;

    /// <param name="receipt">Tells what of it is new to the player.</param>
    public static BattleResultRewardResponse ToRecord(Prize chest, BattleQuest quest, Receipt? receipt = null) => new()
    {
        Item = receipt?.RecordOf(chest.Reward) ?? chest.Reward.ToRecord(),
        RewardCategory = chest.Category,
        LuckRewardOwnerUid = chest.LuckyUid,
        BoxType = quest.BoxOf(chest.Reward),
    };

    private static BattleResultPointResponse Boosted(long point, int boost) => new() { Point = point, BoostEffectValue = boost > 1 ? boost : null };

    private BattleResultResponse Pay(Player player, Entrant entrant, BattleQuest quest, QuestOutcome outcome)
    {
        var (battle, fare) = (outcome.Battle, entrant.Fare!);
        var isClear = outcome.Reason is null;
        var boost = fares.DropBoostOf(fare);
        var people = battle.Party.Where(static other => other.MercenaryId is null).OrderBy(static other => other.Position).ToArray();
        var hasHostReward = fare.StartType is QuestStartType.New or QuestStartType.FromAutoJoining or QuestStartType.FromLobby;

        // Whoever gets the ticket back could come for the drops again and again.
        Reward[] returned = isClear ? [] : [.. fares.ReturnedOnFailure(fare)];
        var drops = returned.Length > 0 ? [] : DropsOf(battle);
        Prize[] chests = [.. drops.Concat(isClear ? BonusesOf(quest, people, hasHostReward, outcome.Chain) : []).Select(chest => chest with { Reward = chest.Reward * boost })];
        var result = new BattleResultResponse
        {
            IsValid = true,
            QuestId = quest.Key.Id,
            Difficulty = quest.Key.Difficulty,
            IsClear = isClear,
            UseRoleType = entrant.Loadout.Role,
            Users = [.. people.Select(other => ToRecord(player, other))],
            BeforUserExp = player.Exp,
            UserExp = isClear ? Math.Min(quest.Terms.PlayerExp * boost, ranks.ExpLeft(player)) : 0,
            Gil = isClear ? quest.Terms.Gil * boost : 0,
            JobPoint = isClear && hasHostReward ? boost : 0,
            FriendPoint = isClear ? (people.Length - 1) * FriendPoints * boost : 0,
            TotalCharacterExp = battle.Defeats.Sum(defeat => book.ExpOf(defeat.EnemyId, defeat.Level)) * boost,
            GoisuResultResponses =
            [
                .. entrant.Tally.Goisu.Select(goisu => new GoisuResultResponse { Id = goisu.Id, Grade = goisu.Grade, Point = goisu.Point * (uint)boost, Args = goisu.Args }),
            ],
            DropBoostEffectValue = boost > 1 ? boost : null,
            GoisuPointBoostEffectValue = boost > 1 ? boost : null,
            HostRewards = [],
        };
        result.UserExpWithBoost = Boosted(result.UserExp, boost);
        result.GilWithBoost = Boosted(result.Gil, boost);
        result.JobPointWithBoost = Boosted(result.JobPoint, boost);
        result.FriendPointWithBoost = Boosted(result.FriendPoint, boost);
        result.TotalCharacterExpWithBoost = Boosted(result.TotalCharacterExp, boost);
        result.UserCharacterExps = Train(player, entrant, result.TotalCharacterExp);
        ranks.AddExp(player, result.UserExp);
        var receipt = possessions.Give(
            player,
            [
                .. chests.Select(static chest => chest.Reward),
                .. returned,
                Reward.Gil((int)result.Gil),
                new(ObjectCategory.JobPoint, 0, result.JobPoint),
                new(ObjectCategory.FriendPoint, 0, (int)result.FriendPoint),
                new(ObjectCategory.GoisuPoint, 0, isClear ? (int)result.GoisuResultResponses.Sum(static goisu => goisu.Point) : 0),
            ]);

        var cleared = isClear ? clears.Clear(player, quest.Key, missions.AchievedBy(entrant, outcome)) : null;
        result.IsFirstClear = cleared is { IsFirst: true };
        var prizes = cleared?.Prizes.Select(prize => ToRecord(prize, quest, cleared.Receipt)) ?? [];
        result.DropRewards = [.. chests.Select(chest => ToRecord(chest, quest, receipt)), .. prizes];
        result.UnlockedQuestResponses = cleared?.UnlockedRecords() ?? [];
        result.CharacterGetResults = [.. receipt.Characters, .. cleared?.Receipt.Characters ?? []];
        result.ReleasedRecipeIds = [.. receipt.ReleasedRecipeIds, .. cleared?.Receipt.ReleasedRecipeIds ?? []];
        result.Missions =
        [
            .. (player.ProgressOf(quest.Key)?.Missions ?? [])
                .Select(order => new BattleResultMissionResponse { Order = order, ClearThisTime = cleared?.Missions.Exists(mission => mission.Order == order) ?? false }),
        ];
        result.QuestBattleResultFlags = HasReward
            | (isClear ? IsCleared : None)
            | (result.IsFirstClear ? IsFirstClear : None)
            | (battle.HostUid == player.Uid ? IsHostUser : None)
            | (hasHostReward ? HasHostReward : None);
        return result;
    }

    private static IEnumerable<Prize> DropsOf(QuestBattle battle) =>
        battle.Defeats.SelectMany(static defeat => defeat.Drops, static (defeat, drop) => new Prize(drop, defeat.IsBoss ? QuestBattleRewardCategory.BossDrop : QuestBattleRewardCategory.Drop));

    private IEnumerable<Prize> BonusesOf(BattleQuest quest, Entrant[] people, bool hasHostReward, int chain)
    {
        var luck =
            from person in people
            from chest in Enumerable.Range(0, MostLuckChests)
            where random.Next(Certain) < LuckOf(person.Loadout) - (chest * Certain)
            from reward in quest.Roll(random, 1)
            select new Prize(reward, QuestBattleRewardCategory.Luck, person.Uid);
        var others = chainChests.Take(chain - 1).Concat(hasHostReward ? [QuestBattleRewardCategory.Host] : []);
        return luck.Concat(others.SelectMany(_ => quest.Roll(random, 1), static (category, reward) => new Prize(reward, category)));
    }

    /// <summary>Each character that was in the deck gets the whole experience, and what its skill has grown.</summary>
    private BattleResultUserCharacterExpResponse[] Train(Player player, Entrant entrant, long exp)
    {
        List<BattleResultUserCharacterExpResponse> trained = [];
        foreach (var slot in entrant.Loadout.Skills)
        {
            if (player.Characters.Find(owned => owned.CharacterId == slot.CharacterId) is not { } character)
            {
                continue;
            }

            var (expBefore, skillBefore) = (character.Exp, character.RawSkillLevel);
            var skill = Math.Min(skillBefore + entrant.Tally.SkillGrowth.GetValueOrDefault(character.CharacterId), Math.Max(skillBefore, slot.MaxRawLevel));
            character.Exp = Math.Min(expBefore + exp, Math.Max(expBefore, characters.MaxExpOf(character)));
            (character.SkillLevel, character.SkillFraction) = Math.DivRem(skill, GameTables.RawSkillLevel);
            deeds.Reach(player, Deed.CharacterLevel, characters.LevelOf(character));
            trained.Add(new()
            {
                DeckPosition = slot.Position,
                CharacterId = character.CharacterId,
                BeforExp = expBefore,
                AfterExp = character.Exp,
                IncreasedRawSkillLevel = skill - skillBefore,
            });
        }

        return [.. trained];
    }

    private BattleResultUserInfoResponse ToRecord(Player viewer, Entrant entrant) => new()
    {
        UserData = talk.CardOf(viewer, players.Peek(entrant.Uid)!),
        Position = entrant.Position,
        BattleJobId = entrant.Loadout.JobId,
        Luck = LuckOf(entrant.Loadout),
        AdditionalLuck = entrant.Loadout.Fortune,
    };
}

/// <summary>A person's quest battle is over. Areas that hear of it may add to the result, if there is one.</summary>
internal sealed record QuestBattleEnded(Player Player, QuestOutcome Outcome, BattleResultResponse? Result);
