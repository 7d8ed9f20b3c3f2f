/*
 * Lists the union requests that wait for an answer: those the player's guild has sent, offers to
 * form a union with it, and guilds that ask to join its union. The shared base turns one server
 * call into a single page and has it fetched again on return, so a row answered in a popup is
 * refreshed. Each scene supplies its fetch and its AddRow, and leaves the actions themselves to
 * GuildUnionModel.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildUnion.Presenters;
using Solvane.Quorin.Areas.GuildUnion.Scripts;
using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Quorin.Areas.GuildUnion.Scenes;

public sealed class GuildUnionRequestFormationsListSceneArgs() : SceneArgsBase(SceneNames.GuildUnionRequestFormationsList);

public sealed class GuildUnionRequestFormationsOtherListSceneArgs() : SceneArgsBase(SceneNames.GuildUnionRequestFormationsOtherList);

public sealed class GuildUnionRequestJoinListSceneArgs() : SceneArgsBase(SceneNames.GuildUnionRequestJoinList);

/// <summary>Requests about unions that wait for an answer. They are fetched again whenever the screen is back, also from a popup.</summary>
public abstract class UnionRequestsSceneBase<T> : GuildListSceneBase<T>
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    protected override Enum EmptyText => Term.GuildUnion.NothingApplyGuild;

    protected override bool ReloadsOnReturn => true;

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    /// <summary>
    /// These calls take no page number: whatever number is asked for, the whole array comes back as
    /// page 1. Sealed so that subclasses supply just the array.
    /// </summary>
    protected sealed override IObservable<(T[] Items, int Page)> FetchAsync(int number) => FetchRequestsAsync().Select(static requests => (requests, 1));

    protected abstract IObservable<T[]> FetchRequestsAsync();
}

/// <summary>The unions and guilds that the player's guild has asked.</summary>
public sealed class GuildUnionRequestFormationsListScene : UnionRequestsSceneBase<GuildUnionRequestResponse>
{
    [Stored]
    public GuildUnionListItemPresenter UnionCard { get; set; } = null!;

    protected override IObservable<GuildUnionRequestResponse[]> FetchRequestsAsync() => new SolvaneClient().GuildUnion.GetRequestFromMeAsync();

    protected override void AddRow(GuildUnionRequestResponse item)
    {
        // An item stands for a join request or a formation request, and the flag says which of the
        // two to read.
        if (item.IsJoinRequest)
        {
            var card = Add(UnionCard);
            card.Initialize(new(item.JoinRequest.Union, ButtonSettingUnion.Cancel), SceneShared);
            // RequestSearch is passed along so that a refused withdrawal can have the list fetched
            // again.
            BindRow(card.NagativeButton, () => GuildUnionModel.CancelJoinRequest(item.JoinRequest.Union.Id, RequestSearch));
            return;
        }

        var guild = item.FormationRequest.ToGuild;
        AddCard(
            new() { Model = guild, MessaseType = MessaseType.UnionApeal, ActionTitle = Term.Guild.CancelJoinRequest, Button = ButtonSetting.Nagative },
            () => GuildUnionModel.CancelRequestFormation(guild.GuildId, RequestSearch));
    }
}

/// <summary>The guilds that would like to form a union with the player's.</summary>
public sealed class GuildUnionRequestFormationsOtherListScene : UnionRequestsSceneBase<GuildUnionFormationRequestResponse>
{
    protected override IObservable<GuildUnionFormationRequestResponse[]> FetchRequestsAsync() => new SolvaneClient().GuildUnion.GetRequestFormationsToMeAsync();

    /// <summary>
    /// The first action accepts and the second declines. Both go through AsManager, since the
    /// buttons are shown to members without the right as well.
    /// </summary>
    protected override void AddRow(GuildUnionFormationRequestResponse item) => AddCard(
        new()
        {
            Model = item.FromGuild,
            HasBothTimes = true,
            MessaseType = MessaseType.UnionApeal,
            DefaultApeal = Term.Guild.GuildUnionApealCommentDeafult,
            ActionTitle = Term.Guild.AcceptJoinRequest,
            NagativeTitle = Term.Guild.DeclineJoinRequest,
            Button = ButtonSetting.Both,
        },
        () => GuildUnionModel.AsManager(() => GuildUnionModel.Formation(item.FromGuild.Name, item.FromGuild.GuildId)),
        () => GuildUnionModel.AsManager(() => GuildUnionModel.DeclineRequestFormation(item.FromGuild.Name, item.FromGuild.GuildId)));
}

/// <summary>The guilds that have asked to join the union.</summary>
public sealed class GuildUnionRequestJoinListScene : UnionRequestsSceneBase<GuildUnionJoinRequestResponse>
{
    /// <summary>
    /// The requests here are to the player's own union, so the first one can give the guild count
    /// for the caption; without requests there is no union to read and the caption is emptied.
    /// </summary>
    protected override IObservable<GuildUnionJoinRequestResponse[]> FetchRequestsAsync() => new SolvaneClient().GuildUnion.JoinRequestsToMeAsync().Do(requests =>
        List.ShowCaption(requests is [var first, ..] ? Term.GuildUnion.GuildNumInGuildUnion.GetTermFormat(first.Union.Guilds.Length, first.Union.MaxGuildNum) : ""));

    protected override void AddRow(GuildUnionJoinRequestResponse item)
    {
        // Relies on the player's guild being in the union that was asked; without it this read
        // would throw.
        var ownId = GuildUnionModel.OwnGuildIn(item.Union)!.GuildId;
        var approved = item.ApplyGuilds.Contains(ownId);
        // A guild listed in RemoveTargettableGuilds gets Hidden, whatever else holds. Otherwise
        // the look shows the vote and the right: with own guild 7 and ApplyGuilds [7, 9], a
        // manager gets Nagative and a plain member DefaultAndDisableColor.
        var button = item.Union.RemoveTargettableGuilds.Contains(ownId) ? ButtonSetting.Hidden : (approved, GuildModel.IsManager) switch
        {
            (true, true) => ButtonSetting.Nagative,
            (true, false) => ButtonSetting.DefaultAndDisableColor,
            (false, true) => ButtonSetting.DefaultOnly,
            (false, false) => ButtonSetting.NagativeAndDisableColor,
        };
        // The card's action just opens the popup, for managers and others alike; the vote is cast
        // there, and the list is fetched again on return.
        AddCard(
            new()
            {
                Model = item.Guild,
                MessaseType = MessaseType.UnionApeal,
                ActionTitle = approved ? Term.GuildUnion.AcceptJoinRequestDone : Term.GuildUnion.Confirm,
                Button = button,
                ButtonDisable = true,
            },
            () => Navigation.NavigateAsync(new GuildUnionConfirmApplicationPopupSceneArgs(item), SceneStackOperation.Push, keepCurrentScene: true));
    }
}
