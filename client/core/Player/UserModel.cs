using Solvane.Quorin.Core.Logic;
using Solvane.Quorin.Data.Book;
using Solvane.Quorin.Data.Gacha;
using Solvane.Quorin.Data.Item;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.User.Scripts;

/// <summary>What the game knows of a player. Of others than the one who plays, only profile and status.</summary>
public sealed class UserModel : DisposableLogicBase
{
    public UserInfo UserInfo { get; private set; } = null!;

    public UserStatusInfo UserStatusInfo { get; private set; } = null!;

    public UserJewel UserJewel { get; private set; } = null!;

    public UserApBoostCount ApBoostCount { get; private set; } = null!;

    public UserGachaTicketCache UserGachaTickets { get; private set; } = null!;

    public UserItemCache UserItems { get; private set; } = null!;

    public UserCharacterBookCache UserCharacterBook { get; private set; } = null!;

    public UserAccessoryBookCache UserAccessoryBook { get; private set; } = null!;

    public UserQuestTicketCache UserQuestTickets { get; private set; } = null!;

    public void Initial(InitialUserDataResponse response)
    {
        Initial(response.UserResponse);
        UserJewel = new(response.JewelResponse);
        ApBoostCount = new(response.UserResponse.UserApBoostCountResponse);
        UserQuestTickets = new(response.UserQuestTicketResponses);
        UserGachaTickets = new(response.UserGachaTicketResponses);
        UserCharacterBook = new(response.UserCharacterBookResponses);
        UserAccessoryBook = new(response.UserAccessoryBookResponses);
        UserItems = new(response.UserItemResponses);
    }

    public void Initial(UserProfileResponse response) => Initial(response.User);

    public void Initial(UserResponse response)
    {
        UserInfo = new(response);
        UserStatusInfo = new(response);
    }

    /// <summary>Takes what a reply says about the player. What it leaves out or empty stays as it is.</summary>
    public void ReplaceUserData(SolvaneUserDataResponse? userData)
    {
        if (userData is null)
        {
            return;
        }

        if (userData.User is { } user)
        {
            UserInfo.UpdateByResponse(user);
            UserStatusInfo.UpdateByResponse(user);
            ApBoostCount.UpdateByResponse(user.UserApBoostCountResponse);
        }

        IfAny(userData.Jewels, UserJewel.UpdateByResponse);
        IfAny(userData.UserGachaTickets, UserGachaTickets.RegisterCache);
        IfAny(userData.Items, UserItems.RegisterCache);
        IfAny(userData.QuestTickets, UserQuestTickets.RegisterCache);
    }

    public void ReplaceUserData(IGotItemsResponse? response) => ReplaceUserData(response?.SolvaneUserData);

    private static void IfAny<T>(T? data, Action<T> update)
    {
        if (data is not (null or Array { Length: 0 }))
        {
            update(data);
        }
    }
}
