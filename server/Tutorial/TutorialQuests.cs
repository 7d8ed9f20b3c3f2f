/*
 * Builds whole battles from the tutorial's tables for a client to fight, and later turns the win
 * into a result. A request gathers the rows that name its quest id, and Describe makes one record
 * of party, waves, enemy parts, skill features and script. For the figures, the RecordOf methods
 * create fighters on one simulation and read their records and status, then put the table's own
 * values over some of them. The result call works from the player's present tutorial step, so it
 * has to come before that step is ended.
 */
using Solvane.Server.Battles;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Battle.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>
/// Rows of the three tables meet only through their QuestIds, and one row may serve several quests.
/// </summary>
internal sealed class TutorialQuestTables : ITables
{
    /// <summary>
    /// The debug battle borrows the strength of the first row, so it needs the table to have one.
    /// </summary>
    public TutorialPlayerRow[] TutorialPlayer { get; set; } = [];

    public TutorialEnemyRow[] TutorialEnemy { get; set; } = [];

    public TutorialEventRow[] TutorialEvent { get; set; } = [];
}

/// <summary>A member of the party in some of the tutorial's quests. The first position is the user's.</summary>
internal sealed class TutorialPlayerRow
{
    public int RowId { get; set; }

    public int[] QuestIds { get; set; } = [];

    public int Position { get; set; }

    /// <summary>Without one it is the player, as they look now.</summary>
    public string Name { get; set; } = "";

    /// <summary>Whose strength, and whose look.</summary>
    public int CpuPlayerId { get; set; }

    public bool DelayAppear { get; set; }

    /// <summary>From the first position on; 0 leaves one free.</summary>
    public int[] SkillIds { get; set; } = [];

    /// <summary>Where the skill of the companion stands who came with the choice of the role.</summary>
    public int? FirstCompanionPosition { get; set; }

    /// <summary>What the lesson calls the first skill.</summary>
    public string SkillName { get; set; } = "";
}

internal sealed class TutorialEnemyRow
{
    public int RowId { get; set; }

    public int[] QuestIds { get; set; } = [];

    public int WaveId { get; set; }

    /// <summary>
    /// Counts from 1, while the battle code and the wave record get it less 1. It is also part of
    /// the enemy's id, so it has to stay below 100 for ids of different waves to stay apart.
    /// </summary>
    public int Position { get; set; }

    public int EnemyId { get; set; }

    public EnemyType EnemyType { get; set; }

    /// <summary>
    /// Replaces both the present and the greatest HP that the simulation works out for the enemy.
    /// </summary>
    public int Hp { get; set; }

    public bool IsImotal { get; set; }
}

/// <summary>A step of a script. They run in the order of the table.</summary>
internal sealed class TutorialEventRow
{
    /// <summary>
    /// Copied as it is. Nothing here sorts by it, so it should agree with the order of the rows.
    /// </summary>
    public int Seq { get; set; }

    public int[] QuestIds { get; set; } = [];

    public TutorialQuestBattleEventTriggerType Trigger { get; set; }

    public int? TriggerValue { get; set; }

    public TutorialQuestBattleEventType Event { get; set; }

    public int? Value1 { get; set; }

    public int? Value2 { get; set; }
}

/// <summary>Hands out the battles that clients fight by themselves, and pays for them.</summary>
internal sealed class TutorialQuests(
    Session session,
    TutorialQuestTables tables,
    BattleBook book,
    Mercenaries mercenaries,
    Loadouts loadouts,
    UnfoughtBattles unfought,
    GameTables game,
    QuestBook quests,
    FirstRun run,
    QuestResults results) : IAnswers<ITutorialQuest>
{
    private const int UserPosition = 1;
    private const int PlayerPattern = 1;
    private const int SmallEnemyPattern = 2;
    private const int BossPattern = 3;

    /// <summary>
    /// Tested as a bit of PartGroupId, not as a whole number: group 3 contains it, group 2 doesn't.
    /// </summary>
    private const int FirstPartGroup = 1;

    /// <summary>An enemy's id in the battle is its wave times this, plus its position.</summary>
    private const int IdsPerWave = 100;

    /// <summary>
    /// Fighters are created on it just to read their figures; no battle is run on it here.
    /// </summary>
    private readonly Simulation simulation = new(book, seed: 0);

    private Player Player => session.Player;

    public TutorialQuestMasterResponse GetTutorialQuestMasterAsync(int tutorialQuestId)
    {
        // Enemies decide whether a quest id is known. Party and script may be empty without a
        // refusal.
        var enemies = Array.FindAll(tables.TutorialEnemy, row => row.QuestIds.Contains(tutorialQuestId));
        Refusal.Unless(enemies.Length > 0);
        return Describe(
            tutorialQuestId, tables.TutorialPlayer.Where(row => row.QuestIds.Contains(tutorialQuestId)), enemies, tables.TutorialEvent.Where(row => row.QuestIds.Contains(tutorialQuestId)));
    }

    /// <summary>
    /// Makes up a battle of one player against one enemy. The row has no name, so it counts as the
    /// player: looks, job and other companions are their own. Its id is 0, for which the result
    /// call returns nothing and pays nothing.
    /// </summary>
    public TutorialQuestMasterResponse GetDebugTutorialQuestMasterAsync(int playerSkillId, int enemySkillId)
    {
        // If several enemies have the skill, the first one found is taken. If none has, the id is
        // 0, which the next line refuses.
        var enemyId = book.Natures.Keys.FirstOrDefault(id => book.PartsOf(id).Any(part => part.SkillIds.Contains(enemySkillId)));
        Refusal.Unless(enemyId != 0 && book.Skills.ContainsKey(playerSkillId));
        return Describe(
            0,
            [new() { Position = UserPosition, CpuPlayerId = tables.TutorialPlayer[0].CpuPlayerId, SkillIds = [playerSkillId] }],
            [new() { WaveId = 1, Position = 1, EnemyId = enemyId, EnemyType = EnemyType.Normal, Hp = book.Natures[enemyId].Hp }],
            []);
    }

    /// <summary>The opening's battle has no result. The others clear the main quest of the present step, and pay only for that.</summary>
    public BattleResultResponse GetTutorialQuestBattleResultAsync(int tutorialQuestId)
    {
        if (tutorialQuestId == 0)
        {
            return null!;
        }

        // Two cases end in the refusal: the step stands in for no quest, or its quest has no
        // battle.
        var quest = (FirstRun.QuestOf(Player.Section<TutorialState>().Main) is { } key ? quests.FindBattle(key) : null) ?? throw Refusal.Because("這一段教學已經結束了。");
        // The result is made before the clear pays the player, which is why AfterExp is read again
        // below.
        var result = unfought.Win(Player, quest);
        var cleared = run.Clear(Player, quest.Key);
        // FirstRun.Clear pays only the first time, so only then do these amounts go into the
        // result. They repeat what it pays in PlayerExp, Gil, JobPoints and CharacterExp, and have
        // to change together with it.
        if (cleared.IsFirst)
        {
            (result.IsFirstClear, result.UserExp, result.Gil, result.JobPoint) = (true, quest.Terms.PlayerExp, quest.Terms.Gil, FirstRun.JobPoints);
            (result.UserExpWithBoost.Point, result.GilWithBoost.Point, result.JobPointWithBoost.Point) = (result.UserExp, result.Gil, result.JobPoint);
            // This is what each member is taught, not a sum over the party: with four members it
            // is still 20.
            result.TotalCharacterExp = result.TotalCharacterExpWithBoost.Point = FirstRun.CharacterExp;
            foreach (var trained in result.UserCharacterExps)
            {
                // The clear has taught the members by now, so this is their new value. First
                // throws if the player doesn't own a character that the result lists.
                trained.AfterExp = Player.Characters.First(character => character.CharacterId == trained.CharacterId).Exp;
            }

            result.QuestBattleResultFlags |= QuestBattleResultFlags.IsFirstClear;
        }

        // This and the next three come from the clear, also on a repeat. FirstRun.Clear adds
        // chests to the prizes only the first time.
        result.DropRewards = [.. cleared.Prizes.Select(prize => QuestResults.ToRecord(prize, quest))];
        result.UnlockedQuestResponses = cleared.UnlockedRecords();
        result.CharacterGetResults = [.. cleared.Receipt.Characters];
        result.ReleasedRecipeIds = [.. cleared.Receipt.ReleasedRecipeIds];
        return results.Complete(Player, result);
    }

    /// <summary>Enemies never turn in a lesson, and nobody joins them amid a wave. So they have only parts that they begin with, and none that calls others.</summary>
    internal static IEnumerable<EnemyPartRow> PartsOf(BattleBook book, int enemyId) => book.PartsOf(enemyId).Where(part => (part.PartGroupId & FirstPartGroup) != 0
        && !part.SkillIds.SelectMany(book.FeaturesOf).Any(static feature => feature.FeatureType is CommandSkillFeatureType.Summon or CommandSkillFeatureType.OtherSelf));

    /// <summary>
    /// Serves real and debug battles alike. The rows must already be narrowed down to one battle,
    /// as they are not checked again. The background comes from the player's present step rather
    /// than from the id, and is null when that step has no battle.
    /// </summary>
    private TutorialQuestMasterResponse Describe(int id, IEnumerable<TutorialPlayerRow> party, TutorialEnemyRow[] enemies, IEnumerable<TutorialEventRow> script)
    {
        // Each kind of enemy is described once, however many of them appear: enemies 5, 5 and 7
        // give the kinds 5 and 7.
        int[] kinds = [.. enemies.Select(static row => row.EnemyId).Distinct()];
        return new()
        {
            TutorialQuestId = id,
            PlayerMasters = [.. party.Select(RecordOf)],
            WaveMasters = [.. enemies.GroupBy(static row => row.WaveId).Select(RecordOf)],
            EnemyCommandSkillFeatureMasters = [.. kinds.SelectMany(book.PartsOf).SelectMany(static part => part.SkillIds).Distinct().SelectMany(book.FeaturesOf)],
            StatusEffectMasters = [.. book.StatusEffects.Values],
            EventMasters = [.. script.Select(row => new TutorialQuestEventMasterResponse
            {
                TutorialQuestId = id,
                Seq = row.Seq,
                TriggerType = row.Trigger,
                TriggerValue1 = row.TriggerValue,
                EventType = row.Event,
                EventValue1 = row.Value1,
                EventValue2 = row.Value2,
            })],
            EnemyInitializationMasters = new()
            {
                EnemyMasters = Array.ConvertAll(kinds, static kind => new Share.Responses.Battle.Quest.EnemyMasterResponse { EnemyId = kind, SkillCountPatternId = kind }),
                EnemyLevelMasters = [],
                EnemyPartMasters = [.. kinds.SelectMany(kind => PartsOf(book, kind)).Select(RecordOf)],
            },
            PlayerPositionPatternId = PlayerPattern,
            BackgroundAssetId = new(FirstRun.QuestOf(Player.Section<TutorialState>().Main) is { } quest ? quests.FindBattle(quest)?.Group.BackgroundAssetId : null),
        };
    }

    /// <summary>
    /// Blends two loadouts. Attack, dexterity, recovery and MP come from a fighter with the
    /// mercenary's strength. Job, HP and avatar are the player's own if the row has no name, and
    /// otherwise the mercenary's too.
    /// </summary>
    private TutorialQuestPlayerMasterResponse RecordOf(TutorialPlayerRow row)
    {
        var loadout = mercenaries.LoadoutOf(row.CpuPlayerId, 1);
        var (isPlayer, isUser) = (row.Name.Length == 0, row.Position == UserPosition);
        // Null for a named companion, so "own ?? loadout" below falls back to the mercenary.
        var own = isPlayer ? loadouts.Of(Player, Player.DeckOf(Player.Role)) : null;
        var job = game.Jobs[(own ?? loadout).JobId];
        // Job skills go to the user's position alone, and follow the companions so that the
        // lesson's skills stay in front.
        var slots = CompanionsOf(row, own).Concat(loadouts.SkillsOf(job).Where(slot => isUser && book.Skills[slot.SkillId].CommandSkillType == CommandSkillType.Job));
        // The copy trades the mercenary's skills for the chosen slots and keeps the rest of the
        // loadout.
        var fighter = new BattlePlayer(simulation, loadout with { Skills = [.. slots] }, default, row.Position);
        var record = fighter.ToRecord();
        if (row.SkillName.Length > 0)
        {
            // Renames whichever skill the record lists first, so a row with a SkillName must end
            // up with at least one skill.
            record.CommandSkills[0].Name = record.CommandSkills[0].NameFormatted = row.SkillName;
        }

        return new()
        {
            FixedPosition = row.Position,
            IsUser = isUser,
            DelayAppear = row.DelayAppear,
            DefaultStatusEffectIds = [],
            Player = new()
            {
                Name = isPlayer ? Player.Name : row.Name,
                Hp = (own ?? loadout).Status.MaxHp,
                Mp = record.Parameter.BattleMemberParameterResponse.MaxMp,
                Attack = fighter.Status.Attack,
                Dexterity = fighter.Status.Dexterity,
                Recovery = fighter.Status.Recovery,
                CommandSkills = record.CommandSkills,
                CommandSkillFeatures = [.. record.CommandSkills.SelectMany(skill => book.FeaturesOf(skill.CommandSkillId))],
                SupportSkills = [],
                ModeSkillId = job.ModeSkillId,
                TutorialPlayerAppearanceType = isPlayer ? TutorialPlayerAppearanceType.User : TutorialPlayerAppearanceType.CommonCpu,
                JobId = job.JobId,
                RoleType = job.RoleType,
                AvatarInfo = isPlayer ? Player.Looks.Shown : loadout.Avatar,
            },
        };
    }

    /// <summary>The skills that the lesson is about, and the player's other companions in the places that it leaves free.</summary>
    private IEnumerable<SkillSlot> CompanionsOf(TutorialPlayerRow row, Loadout? own)
    {
        // Puts the skill of the role's character in the place that FirstCompanionPosition names.
        // With skills 501, 0, 502 and position 2, the 0 is replaced. The position has to lie
        // within SkillIds, or nothing is replaced; null matches no place.
        int[] taught = [.. row.SkillIds.Select((skill, index) => index + 1 == row.FirstCompanionPosition ? game.Characters[run.DrawOf(Player.Role).Reward.Id].CommandSkillId : skill)];
        // Leaves out skills that the lesson already brings, so that none appears twice. Without an
        // own loadout the queue is empty, and free places stay free.
        var others = new Queue<SkillSlot>(own?.Skills.Where(slot => slot.CharacterId is not null && !taught.Contains(slot.SkillId)) ?? []);
        // Lesson skills keep their places, and the queue fills the gaps in its order. With 501, 0,
        // 502, companions A and B and a last slot of 5, the result is 501, A, 502, B, and nothing
        // in the fifth. Lesson skills beyond the last slot are not read.
        for (var position = 1; position <= DeckConstants.SummonSkillSlots[^1]; position++)
        {
            // Past the end of the list this yields 0, so a short list leaves the remaining places
            // free just as a written 0 does.
            if (taught.ElementAtOrDefault(position - 1) is not 0 and var skill)
            {
                // The character is looked up by its command skill, and stays null if no character
                // has that skill.
                yield return new(skill, position, CharacterId: game.Characters.Values.FirstOrDefault(character => character.CommandSkillId == skill)?.CharacterId);
            }
            else if (others.TryDequeue(out var companion))
            {
                yield return companion with { Position = position };
            }
        }
    }

    /// <summary>
    /// A single boss changes the whole wave: its positions, its type, and the way to win, which is
    /// then to smash the boss instead of wiping out everybody.
    /// </summary>
    private TutorialQuestWaveMasterResponse RecordOf(IGrouping<int, TutorialEnemyRow> wave)
    {
        var hasBoss = wave.Any(static row => row.EnemyType.IsBoss());
        return new()
        {
            WaveId = wave.Key,
            WaveBattleType = hasBoss ? QuestWaveBattleType.Boss : QuestWaveBattleType.Normal,
            QuestWaveVictoryConditionType = hasBoss ? QuestWaveVictoryConditionType.BossSmashed : QuestWaveVictoryConditionType.WipedOut,
            PositionPatternId = hasBoss ? BossPattern : SmallEnemyPattern,
            Enemies = [.. wave.Select(RecordOf)],
        };
    }

    private TutorialQuestWaveEnemyMasterResponse RecordOf(TutorialEnemyRow row)
    {
        var enemy = new BattleEnemy(simulation, new(row.EnemyId, 1, row.Position - 1) { Type = row.EnemyType });
        var record = enemy.ToRecord();
        // Describe lists the enemy's part masters through the same PartsOf. Both have to use one
        // filter, or the record would name parts that have no master.
        record.Parts = Array.FindAll(record.Parts, part => PartsOf(book, row.EnemyId).Any(taught => taught.PartId == part.PartId));
        // The table's HP is written through this into the record. The id set beside it is 203 for
        // wave 2, position 3.
        var start = record.Parameter.BattleMemberParameterResponse;
        (record.Id, record.MessageConditionId, start.Hp, start.MaxHp) = ((row.WaveId * IdsPerWave) + row.Position, null, row.Hp, row.Hp);
        return new()
        {
            WaveId = row.WaveId,
            EnemyPosition = row.Position - 1,
            EnemyId = row.EnemyId,
            EnemyType = row.EnemyType,
            Enemy = record,
            IsImotal = row.IsImotal,
            Attack = enemy.Status.Attack,
            Dexterity = enemy.Status.Dexterity,
            Heal = enemy.Status.Recovery,
        };
    }

    /// <summary>
    /// The first skill sets the initial category, so a part needs at least one. Idle times belong
    /// to the enemy's nature, and are therefore the same for all skills of its parts.
    /// </summary>
    private EnemyPartMasterResponse RecordOf(EnemyPartRow part) => new()
    {
        EnemyId = part.EnemyId,
        PartId = part.PartId,
        PartGroupId = part.PartGroupId,
        InitialSkillCount = part.InitialSkillCount,
        SkillCount = part.SkillCount,
        IsSpecialSkillPart = part.IsSpecial,
        InitialSkillCategory = (int)book.Skills[part.SkillIds[0]].CommandSkillCategory,
        Skills = Array.ConvertAll(part.SkillIds, skill => new EnemyPartSkillMasterResponse
        {
            EnemyCommandSkillId = skill,
            IdleDuration = book.Natures[part.EnemyId].IdleFrom,
            IdleDurationTo = book.Natures[part.EnemyId].IdleTo,
        }),
    };
}
