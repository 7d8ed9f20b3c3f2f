using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Responses.Lobby;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Lobby.Scripts;

/// <summary>Who the members of rooms are, and their faces. Rooms name them only by their ids.</summary>
public sealed class LobbyDisplayMemberCache
{
    private readonly Dictionary<uint, UserInfoListItemResponse> players = [];
    private readonly Dictionary<(int Id, int Level, int? AppearanceDetailId), CpuPlayerResponse> companions = [];
    private readonly Dictionary<(uint Uid, int JobId), LazyObservable<Sprite?>> playerFaces = [];
    private readonly Dictionary<(int Id, int Level, int? AppearanceDetailId), LazyObservable<Sprite?>> companionFaces = [];

    /// <summary>Asks for those that aren't known yet, in one call at most.</summary>
    /// <param name="rooms">Whose members.</param>
    /// <param name="isRefreshPlayers">Known players are asked for too.</param>
    public IObservable<Unit> FetchAsync(LobbyRoomResponse[] rooms, bool isRefreshPlayers)
    {
        uint[] uids = [.. rooms.SelectMany(static room => room.Members.Players).Select(static player => player.Uid).Where(uid => isRefreshPlayers || !players.ContainsKey(uid)).Distinct()];
        var keys = rooms.SelectMany(static room => room.Members.CpuPlayers).Select(KeyOf).Where(key => !companions.ContainsKey(key)).Distinct().ToArray();
        if (keys.Length == 0)
        {
            return uids.Length == 0 ? Observable.ReturnUnit() : new SolvaneClient().User.GetUserDataListByUidsAsync(uids, false).Do(reply => Keep(reply, [])).ToUnit();
        }

        return new SolvaneClient().Lobby.GetDisplayMembersAsync(
            uids,
            [.. keys.Select(static key => key.Id)],
            [.. keys.Select(static key => key.Level)],
            [.. keys.Select(static key => key.AppearanceDetailId.HasValue)],
            [.. keys.Select(static key => key.AppearanceDetailId ?? 0)]).Do(reply => Keep(reply.Players, reply.CpuPlayers)).ToUnit();
    }

    public UserInfoListItemResponse? GetPlayerOrDefault(uint uid) => players.GetValueOrDefault(uid);

    public CpuPlayerResponse? GetCpuPlayerOrDefault(LobbyCpuPlayerMemberResponse cpuResponse) => companions.GetValueOrDefault(KeyOf(cpuResponse));

    /// <summary>A stranger has no picture.</summary>
    public LazyObservable<Sprite?> GetPlayerFaceIconAsync(uint uid, int jobId) => Share(playerFaces, (uid, jobId), () =>
        GetPlayerOrDefault(uid) is { } player ? AvatarIconFactory.Instance.CreateAsync(new AvatarIconParameter(jobId, player.User.AvatarInfo)) : null);

    /// <inheritdoc cref="GetPlayerFaceIconAsync"/>
    public LazyObservable<Sprite?> GetCpuPlayerFaceIconAsync(LobbyCpuPlayerMemberResponse cpuResponse) => Share(companionFaces, KeyOf(cpuResponse), () =>
        GetCpuPlayerOrDefault(cpuResponse) is { } companion ? CpuPlayerPartyMember.LoadFaceAsync(companion) : null);

    public void Clear()
    {
        players.Clear();
        companions.Clear();
        playerFaces.Clear();
        companionFaces.Clear();
    }

    private static (int Id, int Level, int? AppearanceDetailId) KeyOf(LobbyCpuPlayerMemberResponse member) => (member.CpuPlayerId, member.Level, member.AppearanceDetailId);

    private static LazyObservable<Sprite?> Share<TKey>(Dictionary<TKey, LazyObservable<Sprite?>> faces, TKey key, Func<IObservable<Sprite?>?> draw)
        where TKey : notnull => faces.TryGetValue(key, out var face) ? face : faces[key] = new(() => (draw() ?? Observable.Empty<Sprite?>()).DefaultIfEmpty());

    private void Keep(IEnumerable<UserInfoListItemResponse> people, IEnumerable<CpuPlayerResponse> others)
    {
        foreach (var player in people)
        {
            players[player.User.Uid] = player;
        }

        foreach (var companion in others)
        {
            companions[(companion.CpuPlayerId, companion.Level, companion.AppearanceDetailId)] = companion;
        }
    }
}
