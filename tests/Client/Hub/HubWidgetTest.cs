using Client.Tests.Data;
using Client.Tests.Navigation;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Core;

namespace Client.Tests.Hub;

/// <summary>A hub screen whose header and footer can be looked at.</summary>
public abstract class HubWidgetTest : HubSceneTest
{
    protected HubWidgetTest()
    {
        Write("Tea", "Group='Home'", nameof(HubPage), "<EventSystem with='StandaloneInputModule'/>");
        Begin();
        Finish(Service.NavigateAsync(new Args("Tea")));
        Play(0.5f);
    }

    protected static CampCommonScene Frame => CampCommonScene.Instance!;

    protected static UserModel Player => ApplicationContext.Current.User;
}
