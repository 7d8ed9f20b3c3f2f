using Client.Tests.Navigation;
using Gallery;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data;
using Solvane.Share.Responses.Home;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Asset;

namespace Client.Tests.Data;

/// <summary>The base of tests of hub screens: a player who knows everything, on a server that answers what it is told to.</summary>
public abstract class HubSceneTest : GameSceneTest
{
    /// <summary>The tables are read before the tests have a content folder of their own.</summary>
    static HubSceneTest() => LoadedGame.RegisterMaster();

    private readonly ContentLoader assets = new();

    protected HubSceneTest()
    {
        LoadedGame.RegisterMaster();
        AssetLoader.AddHandler(assets);
        var player = SampleGame.User;
        ApplicationContext.Current.Tutorial = new(player.UserTutorialResponse);
        ApplicationContext.Current.User.Initial(player);
        Server.Answer<BannerResponse[]>("GetBannerResponsesBySceneName", []);
        Server.Answer("GetCurrentFooterBadgeStatuses", new FooterBadgeStatusResponse { MasterDataHashCode = MiscInitialCache.Instance!.Hash });
    }

    public override void Dispose()
    {
        base.Dispose();
        AssetLoader.RemoveHandler(assets);
        GC.SuppressFinalize(this);
    }
}
