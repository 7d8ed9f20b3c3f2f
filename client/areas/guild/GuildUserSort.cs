using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>The orders in which members are listed. Those who are equal keep their places.</summary>
public static class GuildUserSort
{
    public enum OrderType
    {
        JoinDate,
        Power,
        Rank,
        Login,
    }

    public static IReadOnlyDictionary<OrderType, Func<SelectableUser[], SelectableUser[]>> OrderFunctionByOrderType { get; } = new Dictionary<OrderType, Func<SelectableUser[], SelectableUser[]>>
    {
        [OrderType.JoinDate] = static members => [.. members.OrderBy(static member => member.GuildUser!.JoinDate)],
        [OrderType.Power] = static members => [.. members.OrderByDescending(static member => member.User.Power.TotalPower())],
        [OrderType.Rank] = static members => [.. members.OrderByDescending(static member => member.User.Level)],
        [OrderType.Login] = static members => [.. members.OrderByDescending(static member => member.User.LastLoginDate)],
    };

    /// <summary>The names of the orders by their numbers.</summary>
    public static IReadOnlyDictionary<int, string> OrderDictionaryByEnum { get; } = new Dictionary<int, string>
    {
        [(int)OrderType.JoinDate] = Term.Guild.JoinAsc.GetTerm(),
        [(int)OrderType.Power] = Term.Guild.PowerDesc.GetTerm(),
        [(int)OrderType.Rank] = Term.Guild.RankDesc.GetTerm(),
        [(int)OrderType.Login] = Term.Guild.LoginDesc.GetTerm(),
    };

    public static SelectableUser[] ToSelectable(this IEnumerable<GuildUserResponse> members) => [.. members.Select(static member => new SelectableUser(member.UserModel, member))];
}
