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

    void IAnalyticsService.Start()
    {
    }

    void IAnalyticsService.SendEvent(string category, string name) => told.Add($"{category} {name}");

    void IAnalyticsService.SendPurchase(string productId, double price, string currency) => told.Add(productId);

    void IAnalyticsService.SendSpending(string category, string name, int value) => told.Add(name);

    void IAnalyticsService.SetAttribute(string key, string value) => told.Add(key);
}
