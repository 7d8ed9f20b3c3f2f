using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.Selection;

/// <summary>A list of quests, with its switch between rewards and missions.</summary>
public abstract class QuestList
{
    public ReactiveProperty<bool> IsShowMission { get; } = new();

    public ReactiveCollection<IQuestListElement> Quests { get; } = [];

    public IObservable<Unit> ShowMissionAsync()
    {
        IsShowMission.Value = !IsShowMission.Value;
        return Observable.ReturnUnit();
    }

    protected void Refill(IEnumerable<IQuestListElement> quests)
    {
        IsShowMission.Value = false;
        Quests.Refill(quests);
    }
}

/// <summary>The open quests of a map's symbol, the latest first, below those of rare monsters.</summary>
public sealed class QuestSelection : QuestList
{
    private QuestSelectionSceneArgs args = null!;

    public ReactiveProperty<string> Name { get; } = new("");

    public void Reset(QuestSelectionSceneArgs args)
    {
        this.args = args;
        var group = QuestGroupMasterCache.ByQuestGroupId[args.QuestGroupId];
        var monsters =
            from quest in args.RareMonsterResponses.SelectMany(static monster => monster.Quests)
            orderby quest.QuestId
            select new QuestListElement(
                quest.QuestId, quest.Difficulty, IsShowMission, restCount: quest.ChallengableRestCount, isRareMonster: true, isShowWarningText: quest.IsShowWarningText);
        var open =
            from quest in @group.QuestsByDifficulty[args.Difficulty]
            where ApplicationContext.Current.User.QuestContext.GetUserQuestStatus(quest.QuestId, args.Difficulty).State != QuestState.Lock
            orderby quest.QuestNo descending
            select new QuestListElement(quest.QuestId, args.Difficulty, IsShowMission);
        Name.Value = group.Name;
        Refill(monsters.Concat(open));
    }

    public IObservable<Unit> NavigateToAreaMapAsync()
    {
        var group = MainQuestMasterCache.ByGroupId[args.QuestGroupId];
        return NavigationService.Current.NavigateAsync(
            new QuestAreaMapSceneArgs(group.WorldId, group.AreaId, args.Difficulty, QuestAreaMapCalledFrom.QuestSelectionBackButton, null, []), SceneStackOperation.Pop);
    }
}
