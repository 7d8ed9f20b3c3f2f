using Client.Tests.Data;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;

namespace Client.Tests.Launch;

public sealed class AnalyticsTests : IAnalyticsService, IDisposable
{
    private readonly List<string> told = [];

    public AnalyticsTests()
    {
        Preferences.DeleteAll();
        AnalyticsEvents.Service = this;
        AnalyticsEvents.Initialize();
    }

    public void Dispose() => AnalyticsEvents.Service = new NoAnalyticsService();

    [Fact]
    public void Milestones_are_told_once()
    {
        AnalyticsEvents.Bazaar_Buy();
        AnalyticsEvents.Bazaar_Buy();
        AnalyticsEvents.Quest_ChapterUnlocked(3, QuestDifficulty.Hard);
        AnalyticsEvents.Quest_ChapterUnlocked(3);
        AnalyticsEvents.Quest_ChapterUnlocked(3, QuestDifficulty.Extra);

        Assert.Equal(["市集 購買", "任務 困難3章解鎖", "任務 3章解鎖"], told);
        Assert.Equal("3H,3", Preferences.GetText("__TessalStoredOnceEventQuestChapter__"));
    }

    [Theory]
    [InlineData(MainTutorialStatus.OneChapterOpen, 1)]
    [InlineData(MainTutorialStatus.FirstGacha, 1)]
    [InlineData(MainTutorialStatus.JobGrow, 1)]
    [InlineData(MainTutorialStatus.End, 0)]
    public void Some_steps_of_the_tutorial_are_milestones(MainTutorialStatus status, int count)
    {
        _ = new UserTutorialModel(new() { MainTutorialStatus = status });
        _ = new UserTutorialModel(new() { MainTutorialStatus = status });

        Assert.Equal(count, told.Count);
    }

    [Fact]
    public void Whether_the_player_wants_news_is_told_once_the_server_knows()
    {
        using var server = new FakeServer();
        server.Answer("UpdateSystemSettings", Unit.Default);
        var settings = new UserSystemSettings(new());

        Update(wantsNews: false, acceptsTalkOfFriendsOnly: true);
        Assert.Empty(told);

        Update(wantsNews: true, acceptsTalkOfFriendsOnly: true);
        Assert.Equal(["push_other"], told);

        void Update(bool wantsNews, bool acceptsTalkOfFriendsOnly) =>
            settings.UpdateSettings(false, false, wantsNews, acceptsTalkOfFriendsOnly, false, default, false, default).Await();
    }

    void IAnalyticsService.Start()
    {
    }

    void IAnalyticsService.SendEvent(string category, string name) => told.Add($"{category} {name}");

    void IAnalyticsService.SendPurchase(string productId, double price, string currency) => told.Add(productId);

    void IAnalyticsService.SendSpending(string category, string name, int value) => told.Add(name);

    void IAnalyticsService.SetAttribute(string key, string value) => told.Add(key);
}
