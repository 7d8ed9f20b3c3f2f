using Solvane.Share.Responses.Character;
using static Solvane.Share.Enums.MainTutorialStatus;

namespace Solvane.Server;

internal sealed class TutorialTables : ITables
{
    public TutorialDrawRow[] TutorialDraw { get; set; } = [];
}

/// <summary>Who comes with the choice of a role.</summary>
internal sealed class TutorialDrawRow
{
    public RoleType Role { get; set; }

    public int CharacterId { get; set; }
}

/// <summary>The main tutorial. Clients only pretend its effects, and may skip; each is made here, once, when its step ends.</summary>
internal sealed class FirstRun(
    TutorialTables tables,
    GameTables game,
    GachaTables gachas,
    Summoning summoning,
    Possessions possessions,
    QuestBook quests,
    QuestClears clears,
    Ranks ranks,
    DeckRecords decks,
    CharacterRecords characters,
    Training training,
    JobBoards boards,
    Deeds deeds)
{
    /// <summary>What each of the first quests brings, like any other.</summary>
    public const int JobPoints = 1;

    /// <inheritdoc cref="JobPoints"/>
    public const int CharacterExp = 20;

    private const int MostChests = 4;

    private static readonly MainTutorialStatus[] road =
    [
        AssetDownload1AndRoleSelection, AssetDownload2, ZeroChapterMovie1, Battle1, ZeroChapterMovie2, OneChapterOpen, UserSetting, OneChapterMovie,
        FirstStory, Battle2, Battle3, Battle4, FirstGacha, CharacterGrow, CharacterDeckEdit, JobGrow, Mission, End,
    ];

    /// <summary>The tutorial's free summoning.</summary>
    public int GachaId => gachas.Gacha.First(gacha => gachas.GachaSelection.Any(selection => selection.IsTutorial && selection.SelectId == gacha.SelectId)).GachaId;

    /// <summary>The main quest that a step clears, if any.</summary>
    public static QuestKey? QuestOf(MainTutorialStatus status) => status is >= FirstStory and <= Battle4
        ? new((QuestTutorialConstants.GetQuestGroup(status) * 100) + (status == FirstStory ? 1 : 2), QuestDifficulty.Normal)
        : null;

    /// <summary>Puts a player who has only just been equipped before all lessons and all quests.</summary>
    public void Begin(Player player)
    {
        var (state, accessories) = (player.Section<TutorialState>(), player.Section<AccessoryLessonState>());
        (state.Main, state.Gather, state.Joining, state.MultiPlay, state.Review) = (road[0], default, default, default, default);
        (accessories.Crafting, accessories.Dissolving) = (default, default);
        player.Quests.Clear();
        clears.Open(player, QuestOf(FirstStory)!.Value);
        player.Quests[0].IsUnseen = false;
        foreach (var role in JobConstants.AllRoleTypes)
        {
            player.DeckIds[role] = DeckSetUp.RecommendedId;
        }
    }

    public GachaPrize DrawOf(RoleType role)
    {
        var id = tables.TutorialDraw.First(row => row.Role == role).CharacterId;
        return new(new(ObjectCategory.Character, id, 1), game.Characters[id].Rank);
    }

    /// <summary>Clears a main quest that a lesson stands in for, and pays for it. Only the first time counts, however often the lesson is repeated.</summary>
    public QuestCleared Clear(Player player, QuestKey quest)
    {
        if (player.HasCleared(quest))
        {
            return new(player, quests.Find(quest)!, IsFirst: false);
        }

        var cleared = clears.Clear(player, quest);
        if (quests.FindBattle(quest) is { Terms: var terms } battle)
        {
            ranks.AddExp(player, terms.PlayerExp);
            Array.ForEach([.. MembersOf(player)], member => training.Teach(player, member, CharacterExp));
            var chests = ChestsOf(battle, player);
            possessions.Give(player, chests.Select(static chest => chest.Reward).Append(Reward.Gil(terms.Gil)).Append(new(ObjectCategory.JobPoint, 0, JobPoints)));
            cleared.Prizes.AddRange(chests);
        }

        return cleared;
    }

    /// <summary>Ends the player's present step. After the last there is nothing to do.</summary>
    public void Advance(Player player)
    {
        var state = player.Section<TutorialState>();
        if (state.Main != End)
        {
            Finish(player, state.Main);
            state.Main = road.First(status => status > state.Main);
        }
    }

    /// <summary>The same for everybody, also for those who skip the battle. One shows what luck brings.</summary>
    private static Prize[] ChestsOf(BattleQuest quest, Player player) =>
    [
        .. quest.Drops.Take(MostChests).Select(static drop => Reward.Of(drop.SolvaneObject))
            .Select((reward, index) => index == 0 ? new Prize(reward, QuestBattleRewardCategory.Luck, player.Uid) : new Prize(reward, QuestBattleRewardCategory.Drop)),
    ];

    private IEnumerable<OwnedCharacter> MembersOf(Player player) =>
        decks.Fielded(player, player.DeckOf(player.Role)).Members.Select(group => characters.FindOfGroup(player, group)).OfType<OwnedCharacter>();

    private static OwnedCharacter SummonedBy(Player player) => player.Characters.First(character => character.CharacterId == player.Summons.FirstCharacterId);

    private void Finish(Player player, MainTutorialStatus step)
    {
        switch (step)
        {
            case AssetDownload1AndRoleSelection:
                possessions.Give(player, DrawOf(player.Role).Reward);
                break;
            case FirstGacha when player.Summons.FirstCharacterId == 0:
                summoning.Draw(player, GachaId, GachaPlace.None, 1);
                break;
            case CharacterGrow:
                training.Feed(player, SummonedBy(player), TutorialConstants.CharacterGrowUseMaterials.Sum(used => used.Value * PointsOf(used.Key)));
                break;
            case CharacterDeckEdit:
                Place(player.GetDeck(player.Role, DeckSetUp.FirstOwnId), game.Characters[player.Summons.FirstCharacterId].CharacterGroupId);
                deeds.Report(player, Deed.EditDeck);
                break;
            case JobGrow:
                boards.Learn(player, boards.NodeOf(player.DeckOf(player.Role).JobId, TutorialConstants.JobBoardNodeId));
                break;
            case var _ when QuestOf(step) is { } quest:
                Clear(player, quest);
                break;
        }
    }

    private static void Place(Deck deck, int groupId)
    {
        deck.Members = Array.ConvertAll(deck.Members, member => member == groupId ? null : member);
        deck.Members[DeckConstants.SummonSkillSlots[1] - 1] = groupId;
    }

    private int PointsOf(int materialId) =>
        game.Master.GrowMaterialMasterResponses.First(row => row.MaterialId == materialId).GetPoint(default, CommandSkillCategory.None);
}
