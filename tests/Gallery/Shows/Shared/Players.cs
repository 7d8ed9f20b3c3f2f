using System.Reactive.Linq;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Components.UI;

namespace Gallery.Shows.Shared;

internal static class Players
{
    [Show("Shared/Faces", 0.1f, 2)]
    private static void Faces()
    {
        GameData.Load();
        var page = Widgets.AddPage();
        foreach (var row in Enumerable.Range(0, 20).Chunk(5))
        {
            var line = page.AddLine();
            foreach (var number in row)
            {
                line.Add<AvatarIconPresenter>("Face").Initialize(new ReactiveProperty<AvatarIconParameter?>(number == 19 ? null : new AvatarIconParameter(1 + (number % 4), Look(number))), Widgets.SceneShared);
            }
        }
    }

    [Show("Shared/UserRows", 2)]
    private static void Rows()
    {
        GameData.Load();
        var page = Widgets.AddPage();
        for (var i = 0; i < 5; i++)
        {
            var row = page.Add<UserListItemPresenter>("UserRow");
            var user = Player(i);
            row.Initialize(new() { UserInfo = user, ActionVisibility = i == 2 ? Visibility.Collapsed : Visibility.Visible }, Widgets.SceneShared);
            row.TalkVisibility.Value = i == 2 ? Visibility.Visible : Visibility.Collapsed;
            row.ActionName = i == 1 ? "選為副會長" : "選擇";
            row.ActionVisibility.Value = i == 3 ? Visibility.Collapsed : row.ActionVisibility.Value;
            row.NegativeActionVisibility.Value = i == 3 ? Visibility.Visible : Visibility.Collapsed;
            row.Interactable = i != 4;
        }
    }

    [Show("Shared/UserActionRows", 2)]
    private static void ActionRows()
    {
        GameData.Load();
        var page = Widgets.AddPage();
        string[] names = ["選為副會長", "交出會長", "移出公會"];
        for (var i = 0; i < 4; i++)
        {
            page.Add<UserListMultiFunctionPresenter>("UserActionsRow").Initialize(new() { UserInfo = Player(i), ActionNames = names[..i] }, Widgets.SceneShared);
        }
    }

    /// <summary>Several of many, one of a few, and nobody.</summary>
    [Show("Shared/UserChoices", 2.4f, 4.4f, 6.4f)]
    private static void Choices()
    {
        GameData.StartPlayer();
        Widgets.Ask(Choice("選副會長", 12, 2), Choice(Widgets.LongText, 3, 1), Choice("移出公會", 0, 1));
    }

    private static SelectUserListPopupSceneArgs Choice(string title, int count, int most) => new()
    {
        Title = title,
        Information = "已選",
        SelectName = "選擇",
        OrderByTypes = ["等級高的在前"],
        InformationViewType = SelectUserListPopupSceneArgs.InformationType.NameAndSelectKeysCount,
        MaxSelectableNum = most,
        ItemList = new([.. Enumerable.Range(0, count).Select(static number => new SelectableUser(Player(number), null))]),
        SelectedKeys = new([.. Enumerable.Range(1, most - 1).Concat([3]).Take(most == 1 ? 0 : most).Select(static key => (uint)key)]),
        OrderFunction = static (users, _) => users,
        ActionAsObservable = static (_, _, _) => Observable.Return(true),
    };

    public static UserResponse Player(int number) => new()
    {
        Uid = (uint)number + 1,
        Name = number == 1 ? Widgets.LongName : "阿燁",
        Level = number == 1 ? 9999 : 12,
        UserMessage = number == 1 ? Widgets.LongText : "今晚八點一起放天燈！",
        Power = new() { Attack = 1200 * (number + 1), MaxHp = number == 1 ? 9999999 : 3000 },
        CurrentRoleType = (RoleType)(number % 5),
        DisplayJobId = 1 + (number % 4),
        AvatarInfos = new() { [Look(number * 3).AvatarSex] = Look(number * 3) },
        AvatarSex = Look(number * 3).AvatarSex,
        IsPublishFeeling = number % 2 == 1,
        IsBan = number == 4,
        Feeling = (FeelingType)(number * 3),
        LastLogin = "3 小時前",
    };

    private static AvatarInfoResponse Look(int number)
    {
        var isMale = number % 2 == 0;
        var first = isMale ? 11 : 1;
        return new()
        {
            AvatarSex = isMale ? CharacterSex.Male : CharacterSex.Female,
            AvatarHairId = first + (number / 2 % 2),
            AvatarFaceId = first + (number / 4 % 2),
            AvatarHairColorId = 1 + (number % 3),
            AvatarEyeColorId = 1 + ((number + 1) % 3),
            AvatarHeaddressId = number % 7 == 2 ? 1 : 0,
        };
    }
}
