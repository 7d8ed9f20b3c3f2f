using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>A player who can be chosen.</summary>
public sealed record SelectableUser(UserResponse User, GuildUserResponse? GuildUser)
{
    public uint Key => User.Uid;
}

/// <summary>The way to a list from which the player chooses other players.</summary>
public class SelectUserListPopupSceneArgs() : SolvaneSceneArgsBase(SceneNames.SelectUserListPopup)
{
    /// <summary>What the line above the list tells.</summary>
    public enum InformationType
    {
        NameOnly,

        /// <summary>How many are chosen of how many that can be.</summary>
        NameAndSelectKeysCount,

        /// <summary><see cref="CountNum"/> of <see cref="InformationDenominatorNum"/>.</summary>
        NameAndCountNum,
    }

    /// <summary>The names of the orders in which the list can be.</summary>
    public string[] OrderByTypes { get; set; } = [.. GuildUserSort.OrderDictionaryByEnum.Values];

    public string Title { get; set; } = "";

    public string Information { get; set; } = "";

    /// <summary>On the buttons of players who aren't chosen.</summary>
    public string SelectName { get; set; } = "";

    /// <summary>On the buttons of those who are; without it they tell who was chosen first.</summary>
    public string? UnselectName { get; set; }

    /// <summary>The list writes back the order that the player chose.</summary>
    public ReactiveProperty<SelectableUser[]> ItemList { get; set; } = new([]);

    public ReactiveProperty<List<uint>> SelectedKeys { get; set; } = new([]);

    /// <summary>With 1 the first choice counts.</summary>
    public int MaxSelectableNum { get; set; } = 1;

    /// <summary>Lets the player make another first choice, and another.</summary>
    public bool Continueable { get; set; }

    public int InformationDenominatorNum { get; set; }

    public InformationType InformationViewType { get; set; }

    public IReadOnlyReactiveProperty<int>? CountNum { get; set; }

    /// <summary>Sorts players by the number of an order.</summary>
    public Func<SelectableUser[], int, SelectableUser[]> OrderFunction { get; set; } = static (users, order) => GuildUserSort.OrderFunctionByOrderType[(GuildUserSort.OrderType)order](users);

    /// <summary>Asks before a choice, or before one is taken back.</summary>
    public Func<SelectableUser, bool, IObservable<bool>>? ConfirmAsObservable { get; set; }

    /// <summary>Does what follows from a choice, or from taking one back. It hears who was chosen before; false undoes the choice.</summary>
    public required Func<bool, List<uint>, uint, IObservable<bool>> ActionAsObservable { get; set; }
}

public class SelectUserListPopupResult
{
    public List<uint> SelectedKeys { get; set; } = [];

    public bool IsOK { get; set; }
}
