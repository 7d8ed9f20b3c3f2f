using Client.Tests.Data;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Scene;
using Solvane.Share.Enums;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Triggers;

namespace Client.Tests.Shared;

public sealed class UserRowTests : HubSceneTest
{
    private const uint Blocked = 77;
    private readonly SceneSharedParameters sceneShared = new(new ReactiveProperty<bool>(true), new TriggerBroker());

    [Fact]
    public void Players_talk_neither_to_themselves_nor_to_those_they_block()
    {
        ApplicationContext.Current.User.UserBlackList.Add(Blocked);
        var row = Use<UserListItemPresenter>("UserRow");
        row.Initialize(new() { UserInfo = Player(5), TalkVisibility = Visibility.Visible }, sceneShared);
        Assert.True(row.Talk.Interactable);

        row.UserInfo = Player(Blocked);
        Assert.False(row.Talk.Interactable);
        row.UserInfo = Player(5);
        Assert.True(row.Talk.Interactable);
        row.UserInfo = Player(ApplicationContext.Current.Uid);
        Assert.False(row.Talk.Interactable);
    }

    [Fact]
    public void A_row_follows_its_player()
    {
        var row = Use<UserListItemPresenter>("UserRow");
        row.Initialize(new(), sceneShared);
        row.UserInfo = Player(5);
        row.UserInfo = Player(123456);
        Assert.Equal(("玩家123456", "Lv12", "123456", "你好"), (row.UserName.Name.Text, row.Rank.Text, row.Power.Text, row.Message.Text));
    }

    [Fact]
    public void Each_action_of_a_row_has_its_button()
    {
        var row = Use<UserListMultiFunctionPresenter>("UserActionsRow");
        row.Initialize(new() { UserInfo = Player(5), ActionNames = ["升為幹部", "移出公會"] }, sceneShared);
        Assert.Equal(["升為幹部", "移出公會"], row.Actions.Select(static action => action.GetComponentInChildren<TextElement>()!.Text));
        Assert.Equal(("玩家5", "5", "昨天"), (row.UserName.Text, row.Power.Text, row.LastLogin.Text));

        StepUntil(() => row.Icon.Sprite!.Name != "User");
        var portrait = row.Icon.Sprite!;
        EngineObject.DestroyImmediate(row.SceneObject);
        Assert.Null(portrait.Alive());
    }

    private static T Use<T>(string template)
        where T : Component => Resources.Load<SceneObject>($"Shared/{template}")!.Copy().GetComponent<T>()!;

    private static UserResponse Player(uint uid) => new()
    {
        Uid = uid,
        Name = $"玩家{uid}",
        Level = 12,
        UserMessage = "你好",
        LastLogin = "昨天",
        Power = new() { Attack = (int)uid },
        AvatarSex = CharacterSex.Male,
        AvatarInfos = new() { [CharacterSex.Male] = new() },
    };
}
