using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>A list from which a manager of the guild picks who shall have a place on a field.</summary>
public abstract class FieldUserListSceneBase<T, TRow> : UserListPageSceneBase
    where TRow : FieldUserRow<T>
{
    private readonly List<TRow> items = [];
    private T[] userList = [];

    [Stored]
    public TRow UserListPrefab { get; set; } = null!;

    protected static GuildResponse Guild => GuildModel.Instance().LastStatus.Response.Value;

    /// <summary>Everybody, also who has the place now.</summary>
    protected abstract int UserNum { get; }

    protected override IReadOnlyList<string> OrderNames => [Term.GuildBattle.FieldOrder.GetTerm(), Term.GuildBattle.PowerOrder.GetTerm()];

    protected override void InitializeCore()
    {
        base.InitializeCore();
        BindClick(BackButton, static () => NavigationService.Current.NavigateBackWithUnloadSelfAsync(null));
        TitleText.Text = Term.GuildBattle.ChangeFieldUserListTitle.GetTerm();
    }

    protected override void Fill(Arrival arrival)
    {
        userList = GetCandidates();
        InformationText.Text = Term.GuildBattle.GuildMemberNum.GetTermFormat(UserNum);
        base.Fill(arrival);
    }

    /// <summary>All but who has the place now.</summary>
    protected abstract T[] GetCandidates();

    protected abstract (GuildBattleFieldType Field, PlayerPosition Position) GetPlace(T user);

    protected abstract int GetPower(T user);

    /// <summary>Gives the place to a player and closes the list.</summary>
    protected abstract IObservable<Unit> Choose(T user);

    /// <summary>Those who are equal keep their order.</summary>
    protected override void Sort(int order)
    {
        userList = order == 0 ? [.. userList.OrderBy(GetPlace)] : [.. userList.OrderByDescending(GetPower)];
        CreateList();
    }

    private void CreateList()
    {
        items.ForEach(static row => row.SceneObject.DestroyDetached());
        items.Clear();
        foreach (var user in userList)
        {
            var row = UserListBasePanel.AddCopy(UserListPrefab.SceneObject, items.Count).GetComponent<TRow>()!;
            row.Initialize(user, SceneShared);
            row.Action.SubscribeClick(CanUserInput, () => Choose(user)).AddTo(row);
            items.Add(row);
        }
    }
}
