using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>The way on in the story: what happened last, what the next quest gives, and which rare monsters are about.</summary>
public sealed class HomeQuest
{
    private const float IconSeconds = 1.5f;

    /// <summary>What the next quest gives. Empty while rare monsters are more important.</summary>
    public ReactiveProperty<string> Notify { get; } = new("");

    public ReactiveProperty<bool> RareMonsterIconNotify { get; } = new(false);

    /// <summary>The latest chapter that the player knows, in one line.</summary>
    public ReactiveProperty<string> Overview { get; } = new("");

    public ReactiveProperty<Sprite?> RareMonsterIcon { get; } = new();

    /// <summary>Shows one monster after the other.</summary>
    public SerialDisposable RareMonsterIconSubscription { get; } = new();

    private static QuestContext Quests => ApplicationContext.Current.User.QuestContext;

    public IObservable<Unit> ResetAsync(NavigationOptions options)
    {
        if (options.IsReturn)
        {
            return Observable.ReturnUnit();
        }

        Notify.Value = MainQuestRewardTextMasterCache.All
            .FirstOrDefault(static reward => !Quests.GetUserQuestStatus(reward.QuestId, reward.Difficulty).IsCleared)?.Text ?? "";
        Overview.Value = QuestMasterCache.StoryQuestAll
            .LastOrDefault(static story => MainQuestMasterCache.ByGroupId.ContainsKey(story.QuestGroupId)
                && Quests.GetUserQuestStatus(story.QuestId, story.Difficulty).IsCleared)?
            .StoryOutline?.Replace("\n", "  ") ?? "";
        return new SolvaneClient(false).Quest.GetCurrentRareMonsterIconAsync()
            .SelectMany(static icons => Observable.WhenAll(icons.Select(HomeParts.LoadPicture)))
            .Do(icons => ShowMonsters([.. icons.OfType<Sprite>()]))
            .ToUnit();
    }

    public void StartChangingIcon(Sprite[] icons)
    {
        if (icons.Length > 0)
        {
            RareMonsterIcon.Value = icons[0];
        }

        RareMonsterIconSubscription.Disposable = icons.Length < 2
            ? null
            : Observable.Interval(IconSeconds).Subscribe(turn => RareMonsterIcon.Value = icons[(turn + 1) % icons.Length]);
    }

    private void ShowMonsters(Sprite[] icons)
    {
        RareMonsterIconNotify.Value = icons.Length > 0;
        if (icons.Length > 0)
        {
            Notify.Value = "";
            StartChangingIcon(icons);
        }
    }
}
