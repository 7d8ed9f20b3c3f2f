using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>The orders in which members are listed. Those who are equal keep their places.</summary>
public static class GuildUserSort
{
    private static readonly Term.Guild[] names = [Term.Guild.JoinAsc, Term.Guild.PowerDesc, Term.Guild.RankDesc, Term.Guild.LoginDesc];

    public enum OrderType
    {
        JoinDate,
        Power,
        Rank,
        Login,
    }

    /// <summary>By the numbers of the orders.</summary>
    public static string[] Labels => Array.ConvertAll(names, static name => name.GetTerm());

    public static SelectableUser[] ToSelectable(this IEnumerable<GuildUserResponse> members) => [.. members.Select(static member => new SelectableUser(member.UserModel, member))];

    public static SelectableUser[] Sort(SelectableUser[] members, int order) => [.. (OrderType)order switch
    {
        OrderType.JoinDate => members.OrderBy(static member => member.GuildUser!.JoinDate),
        OrderType.Power => members.OrderByDescending(static member => member.User.Power.TotalPower()),
        OrderType.Rank => members.OrderByDescending(static member => member.User.Level),
        _ => members.OrderByDescending(static member => member.User.LastLoginDate),
    }];
}
