using Solvane.Quorin.Core;
using Solvane.Quorin.Data;
using Solvane.Quorin.Data.Quest;

namespace Client.Tests.Data;

/// <summary>The game's own tables, as the client's models see them.</summary>
public sealed class GameContentTests : IDisposable
{
    private readonly FakeServer server = new();

    public GameContentTests()
    {
        InitialDataLoader.Current.ClearCache();
        server.Answer("GetInitialMasterData", SampleGame.Master);
        server.Answer("GetInitialUserData", SampleGame.User);
        InitialDataLoader.Current.FetchAsync().Await();
    }

    public void Dispose()
    {
        InitialDataLoader.Current.ClearCache();
        server.Dispose();
    }

    [Fact]
    public void Every_quest_tells_what_its_screens_show() => Assert.All(QuestMasterCache.BattleQuestAll, quest =>
    {
        Assert.All([quest.Name, quest.GroupName, quest.TopEnemyName, quest.AdviceText], Assert.NotEmpty);
        Assert.All([quest.WaveCount, quest.DropItems.Count, quest.ElementResistances.Length], count => Assert.True(count > 0));
        Assert.NotNull(quest.TopEnemyImage);
        Assert.NotNull(quest.RoleLimitation);
    });

    [Fact]
    public void Client_and_server_agree_on_the_power_of_a_deck() =>
        Assert.Equal(SampleGame.User.UserResponse.MaxTotalPower, ApplicationContext.Current.User.DeckManager.CurrentDeck.Value!.TotalParameter);
}
