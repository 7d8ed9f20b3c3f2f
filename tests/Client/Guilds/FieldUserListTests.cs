using Client.Tests.Data;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Core.Scene;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Guilds;

public sealed class FieldUserListTests : HubSceneTest
{
    private readonly GuildUserResponse[] members =
    [
        Member(1, "甲", GuildBattleFieldType.Sub, 500),
        Member(2, "乙", GuildBattleFieldType.None, 300),
        Member(3, "丙", GuildBattleFieldType.Ace, 500),
        Member(4, "丁", GuildBattleFieldType.Ace, 900),
    ];

    private readonly ReactiveProperty<GuildBattleFieldType> field = new(GuildBattleFieldType.Normal1);

    public FieldUserListTests()
    {
        Server.Answer("GetUserReservedFields", Array.Empty<GuildUserReservedFieldResponse>());
        Server.Answer("ReserveGuildBattleFieldByManager", new GuildBattleReservedFieldResponse());
        Server.Answer("MoveGuildBattleFieldByManager", new GuildBattleMoveFieldResponse());
        GuildModel.Instance().Initialize(new GuildResponse { Users = members });
        Begin();
    }

    [Fact]
    public void A_free_place_can_go_to_anybody_by_field_or_by_power()
    {
        var list = Open<GuildBattleFieldUserListScene>(new GuildBattleFieldUserListSceneArgs(new(null, field, PlayerPosition.One), new()));
        Assert.Equal(["乙 未設定 設定", "丙 王牌戰場 設定", "丁 王牌戰場 設定", "甲 C戰場 設定"], Rows(list));
        Assert.Equal(Visibility.Collapsed, list.RemoveField.GetComponent<UIElement>()!.Visibility.Value);
        list.OrderButton.OnClick.Invoke();
        Assert.Equal("丁丙甲乙", string.Concat(Rows(list).Select(static row => row[0])));
        Loop.Step(0.4f);
        list.OrderButton.OnClick.Invoke();
        Assert.Equal("乙丁丙甲", string.Concat(Rows(list).Select(static row => row[0])));
    }

    [Fact]
    public void Who_has_the_place_can_be_exchanged_or_sent_away()
    {
        var cleared = 0;
        var changes = new Subject<GuildBattleReservedFieldResponse>();
        changes.Subscribe(_ => cleared++);
        var args = new GuildBattleFieldUserListSceneArgs(new(members[2], field, PlayerPosition.One), changes);
        var list = Open<GuildBattleFieldUserListScene>(args);
        Assert.Equal(("乙 未設定 交換", 3, "成員 4人"), (Rows(list)[0], Rows(list).Length, list.InformationText.Text));
        list.GetComponentInChildren<GuildBattleFieldListItemPresenter>()!.Action.OnClick.Invoke();
        StepUntil(() => Service.CurrentScene.Value != list);
        Assert.Equal(0, cleared);

        list = Open<GuildBattleFieldUserListScene>(args);
        list.RemoveField.OnClick.Invoke();
        StepUntil(() => Service.CurrentScene.Value != list);
        Assert.Equal((1, 2), (cleared, Server.Calls.Count(static call => call == "ReserveGuildBattleFieldByManager")));
    }

    [Fact]
    public void Before_a_battle_its_fighters_change_places()
    {
        var battle = new GuildBattleModel(null);
        battle.UpdateMatching(new()
        {
            OwnUsers = [.. members.Select(static member => new GuildBattleUserResponse
            {
                User = member.UserModel,
                BattleUser = new() { Uid = member.Uid, CurrentFieldType = GuildBattleFieldType.Normal2, CurrentFieldPosition = (PlayerPosition)(5 - member.Uid), MatchingPower = (int)member.Uid },
            })],
        });
        var args = new GuildBattleMoveFieldUserListSceneArgs(new(battle.Matching.Value!.OwnUsers[0], field, PlayerPosition.One), battle);
        var answers = Service.NavigateWithWaitResultAsync<GuildBattleMoveFieldResponse>(args, keepCurrentScene: false);
        StepUntil(static () => Service.CurrentScene.Value is GuildBattleMoveFieldUserListScene);
        Play(0.5f);
        var list = (GuildBattleMoveFieldUserListScene)Service.CurrentScene.Value!;
        Assert.Equal("丁丙乙", string.Concat(list.GetComponentsInChildren<GuildBattleMoveFieldListItemPresenter>().Select(static row => row.UserInfo!.Name)));
        list.GetComponentInChildren<GuildBattleMoveFieldListItemPresenter>()!.Action.OnClick.Invoke();
        Assert.NotNull(Assert.Single(Finish(answers)));
    }

    private static T Open<T>(SolvaneSceneArgsBase args)
    {
        Finish(Service.NavigateAsync(args));
        Play(0.3f);
        return (T)(object)Service.CurrentScene.Value!;
    }

    private static string[] Rows(GuildBattleFieldUserListScene list) => [.. list.GetComponentsInChildren<GuildBattleFieldListItemPresenter>()
        .Select(static row => $"{row.UserInfo!.Name} {row.FieldName.Text} {row.User.ActionName}")];

    private static GuildUserResponse Member(uint uid, string name, GuildBattleFieldType field, int power) => new()
    {
        Uid = uid,
        ReservedFieldType = field,
        UserModel = new() { Uid = uid, Name = name, Power = new() { Attack = power }, AvatarSex = CharacterSex.Male, AvatarInfos = new() { [CharacterSex.Male] = new() }, LastLogin = "" },
    };
}
