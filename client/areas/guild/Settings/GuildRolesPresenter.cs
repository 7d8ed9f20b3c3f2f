/*
 * Feeds three member popups, for handing over the guild, for sub masters and for removals, and
 * shows the names of the role holders. Initialize gives each popup its texts and actions once;
 * after that SettingUserSelectList refills lists, names and button states whenever the member list
 * changes. The actions read Status at the time of the tap and send the change through it.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Logics;
using static Solvane.Quorin.Areas.Shared.Scenes.SelectUserListPopupSceneArgs;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>Who holds which role in the player's guild, and the lists in which that is changed and members are sent away.</summary>
public sealed class GuildRolesPresenter : SolvanePresenterBase<Unit>
{
    public const int MaxManagerNum = GameRules.MostSubMasters;

    /// <summary>
    /// Counts all members, the master included. The removal popup shows it as CountNum, and its
    /// changes also renew the maximum beside it.
    /// </summary>
    private readonly ReactiveProperty<int> memberNum = new();

    [Stored]
    public UserListSelectPopupPresenter Master { get; set; } = null!;

    [Stored]
    public UserListSelectPopupPresenter SubMaster { get; set; } = null!;

    [Stored]
    public UserListSelectPopupPresenter RemoveMember { get; set; } = null!;

    [Stored]
    public TextElement MasterName { get; set; } = null!;

    [Stored]
    public TextElement SubMasterName { get; set; } = null!;

    [Stored]
    public TextElement Ace { get; set; } = null!;

    private static GuildStatus Status => GuildModel.Instance().LastStatus;

    /// <summary>
    /// The popups are set up before the subscription, because SettingUserSelectList writes into
    /// them and into memberNum, which Removal must already be listening to.
    /// </summary>
    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        Master.Initialize(Delegation(), sceneShared);
        SubMaster.Initialize(Appointment(), sceneShared);
        RemoveMember.Initialize(Removal(), sceneShared);
        // The inner Select swaps the users for their status, since the handler also needs Self,
        // SubMasters and the player's rights.
        GuildModel.Instance().Follow(static status => status.Users.Select(_ => status)).Subscribe(SettingUserSelectList).AddTo(LifetimeDisposables);
    }

    private static UserListSelectPopupArgs Delegation() => new()
    {
        Title = Term.Guild.ChangeGuildMasterTitle.GetTerm(),
        Information = Term.Guild.ChangeGuildMasterInformation.GetTerm(),
        SelectName = Term.Guild.Assign.GetTerm(),
        PrePopupMessageAsObservable = static () => GuildDialogs.Ask(Term.Guild.ChangeGuildMaster, Term.Guild.PreChangeGuildMasterConfirmMessage),
        ConfirmAsObservable = static (member, _) => GuildDialogs.Ask(Term.Guild.ChangeGuildMaster, Term.Guild.ChangeGuildMasterConfirmMessage, member.User.Name),
        ActionAsObservable = static (_, _, uid) => Status.DelegateMaster(uid).Select(static _ => true),
    };

    private static UserListSelectPopupArgs Appointment() => new()
    {
        MaxSelectableNum = MaxManagerNum,
        Title = Term.Guild.ChangeSubMasterTitle.GetTerm(),
        Information = Term.Guild.SubMater.GetTerm(),
        InformationViewType = InformationType.NameAndSelectKeysCount,
        SelectName = Term.Guild.Assign.GetTerm(),
        UnselectName = Term.Guild.Dismissal.GetTerm(),
        ConfirmAsObservable = static (member, negative) => GuildDialogs.Ask(
            Term.Guild.ChangeSubMaster, negative ? Term.Guild.ConfirmDismissalSubMasterMessage : Term.Guild.ConfirmChangeSubMasterMessage, member.User.Name),
        ActionAsObservable = static (negative, _, uid) =>
        {
            // Others may have changed them since the list was opened.
            var current = Status.SubMasters.Select(static user => user.Uid);
            // The request takes the whole set, not a difference. With sub masters 5 and 7,
            // dismissing 7 sends 5, and appointing 9 sends 5, 7 and 9.
            uint[] wanted = [.. negative ? current.Except([uid]) : current.Append(uid)];
            // Dismissing the last sub master leaves nobody, which is sent as null and not as an
            // empty array.
            return Status.ChangeSubMasters(wanted.Length == 0 ? null : wanted, uid).Select(static _ => true);
        },
    };

    /// <summary>
    /// Unlike the other two this needs the instance, because the popup watches memberNum.
    /// </summary>
    private UserListSelectPopupArgs Removal()
    {
        var args = new UserListSelectPopupArgs
        {
            Title = Term.Guild.RemoveMemberTitle.GetTerm(),
            Information = Term.Guild.MemberCount.GetTerm(),
            InformationViewType = InformationType.NameAndCountNum,
            CountNum = memberNum,
            SelectName = Term.Guild.RemoveMemberButton.GetTerm(),
            Continueable = true,
            ConfirmAsObservable = static (member, _) => GuildDialogs.Ask(Term.Guild.RemoveMember, Term.Guild.ConfirmRemoveMemberMessage, member.User.Name),
            ActionAsObservable = static (_, _, uid) => Status.RemoveMember(uid).Select(static _ => true),
        };
        // Skips the value that memberNum holds on subscribing, which is not yet a count from a
        // status. The maximum is read afresh with each later count.
        memberNum.Skip(1).Subscribe(_ => args.InformationDenominatorNum = Status.MaxMemberNum).AddTo(LifetimeDisposables);
        return args;
    }

    private void SettingUserSelectList(GuildStatus status)
    {
        var (users, self) = (status.Users.Value, status.Self);
        var isMaster = self?.MemberType == MemberType.Master;
        var others = Array.FindAll(users, user => user.MemberType != MemberType.Master);
        Master.SelectList.Value = others.ToSelectable();
        // A sub master doesn't see their own name here and so can't dismiss themselves.
        SubMaster.SelectList.Value = others.Where(user => user != self || user.MemberType != MemberType.SubMaster).ToSelectable();
        // Still holds every sub master, including the one left out of the list above, so the
        // selection matches the guild's real number.
        SubMaster.SelectedKeys.Value = [.. status.SubMasters.Select(static user => user.Uid)];
        // The master can remove anyone else. A sub master is offered plain members, so neither the
        // master nor another sub master appears.
        RemoveMember.SelectList.Value = others.Where(user => user != self && (isMaster || user.MemberType == MemberType.Member)).ToSelectable();
        memberNum.Value = users.Length;

        MasterName.Text = Array.Find(users, static user => user.MemberType == MemberType.Master)?.UserModel.Name ?? "";
        SubMasterName.Text = string.Join(",", status.SubMasters.Select(static user => user.UserModel.Name));
        Ace.Text = Array.Find(users, static user => user.IsAce)?.UserModel.Name ?? "";
        // Handing over is for the master alone, while the other two popups open for any manager.
        Master.Interactable.Value = isMaster;
        SubMaster.Interactable.Value = RemoveMember.Interactable.Value = status.IsManager;
    }
}
