using Client.Tests.Data;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Share.Enums;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Shared;

public sealed class UserChoiceTests : HubSceneTest
{
    private bool isSure = true;

    public UserChoiceTests() => Begin();

    [Fact]
    public void The_first_choice_counts_where_only_one_is_wanted()
    {
        var result = Open(1, out var popup);
        Tap(popup, 2);
        Assert.Equal("OK 3", result());
    }

    [Fact]
    public void Several_are_numbered_until_there_are_enough()
    {
        var result = Open(2, out var popup);
        Tap(popup, 2);
        Assert.Equal(["選擇", "選擇", "1"], Labels(popup));
        Tap(popup, 0);
        Assert.Equal(["2", "選擇", "1"], Labels(popup));
        Assert.False(popup.GetComponentsInChildren<UserListItemPresenter>()[1].Interactable);
        Assert.Equal("已選 2/2", popup.InformationText.Text);

        Tap(popup, 2);
        Assert.Equal(["1", "選擇", "選擇"], Labels(popup));
        popup.BackButton.OnClick.Invoke();
        Assert.Equal("OK 1", result());
    }

    [Fact]
    public void A_choice_that_the_player_takes_back_changes_nothing()
    {
        isSure = false;
        var result = Open(1, out var popup);
        Tap(popup, 0);
        Assert.Same(popup, Service.CurrentScene.Value);
        popup.BackButton.OnClick.Invoke();
        Assert.Equal("no ", result());
    }

    [Fact]
    public void The_list_can_be_in_other_orders()
    {
        Open(1, out var popup);
        popup.OrderButton.OnClick.Invoke();
        Assert.Equal(["丙", "乙", "甲"], Names(popup));
        Assert.Equal("反過來", popup.OrderButtonText.Text);
        Loop.Step(0.4f);
        popup.OrderButton.OnClick.Invoke();
        Assert.Equal(["甲", "乙", "丙"], Names(popup));
    }

    [Fact]
    public void Whoever_is_sent_away_leaves_the_others_in_the_chosen_order()
    {
        Open(1, out var popup, static with =>
        {
            with.Continueable = true;
            with.ActionAsObservable = (_, _, uid) =>
            {
                with.ItemList.Value = [.. with.ItemList.Value.Where(user => user.Key != uid).OrderBy(static user => user.Key)];
                return Observable.Return(true);
            };
        });
        popup.OrderButton.OnClick.Invoke();
        Tap(popup, 1);
        Assert.Equal(["丙", "甲"], Names(popup));
    }

    private static string[] Names(SelectUserListPopupScene popup) => [.. popup.GetComponentsInChildren<UserListItemPresenter>().Select(static row => row.UserInfo!.Name)];

    private static string[] Labels(SelectUserListPopupScene popup) => [.. popup.GetComponentsInChildren<UserListItemPresenter>().Select(static row => row.ActionName)];

    private static void Tap(SelectUserListPopupScene popup, int row)
    {
        popup.GetComponentsInChildren<UserListItemPresenter>()[row].EnabledAction.OnClick.Invoke();
        Play(0.1f);
    }

    private Func<string?> Open(int most, out SelectUserListPopupScene popup, Action<SelectUserListPopupSceneArgs>? change = null)
    {
        string? answer = null;
        var args = new SelectUserListPopupSceneArgs
        {
            Information = "已選",
            SelectName = "選擇",
            OrderByTypes = ["照舊", "反過來"],
            MaxSelectableNum = most,
            InformationViewType = SelectUserListPopupSceneArgs.InformationType.NameAndSelectKeysCount,
            ItemList = new([.. "甲乙丙".Select(static (name, i) => new SelectableUser(new() { Uid = (uint)i + 1, Name = $"{name}", Power = new(), AvatarSex = CharacterSex.Male, AvatarInfos = new() { [CharacterSex.Male] = new() }, LastLogin = "" }, null))]),
            OrderFunction = static (users, order) => [.. order == 0 ? users.OrderBy(static user => user.Key) : users.OrderByDescending(static user => user.Key)],
            ConfirmAsObservable = (_, _) => Observable.Return(isSure),
            ActionAsObservable = static (_, _, _) => Observable.Return(true),
        };
        change?.Invoke(args);
        Service.NavigateWithWaitResultAsync<SelectUserListPopupResult>(args, keepCurrentScene: true).Subscribe(result => answer = $"{(result.IsOK ? "OK" : "no")} {string.Join(' ', result.SelectedKeys)}");
        StepUntil(static () => Service.CurrentScene.Value is SelectUserListPopupScene);
        Play(0.3f);
        popup = (SelectUserListPopupScene)Service.CurrentScene.Value!;
        return () =>
        {
            StepUntil(() => answer is not null);
            return answer;
        };
    }
}
