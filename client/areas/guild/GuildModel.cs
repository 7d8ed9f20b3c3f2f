using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>The player's own guild, as far as the game has asked for it.</summary>
public sealed class GuildModel
{
    private static GuildModel? guild;

    private GuildModel() => GuildStatus
        .Select(status => status?.IsIndependent.CombineLatest(status.IsOtherGuild) ?? Observable.Return((true, true)))
        .Switch()
        .Subscribe(state => (IsIndependents.Value, ViewGuildBattleButton.Value) = (state.Item1, state is (false, false)));

    /// <summary>None before the first look, and for players without a guild.</summary>
    public ReactiveProperty<GuildStatus?> GuildStatus { get; } = new();

    public ReactiveProperty<bool> IsIndependents { get; } = new(true);

    public ReactiveProperty<bool> ViewGuildBattleButton { get; } = new(false);

    public ReactiveProperty<GuildUnionResponse?> Union { get; } = new();

    /// <summary>The one that screens share.</summary>
    public static GuildModel Instance() => guild ??= new();

    /// <summary>One for a page that must not disturb the others.</summary>
    public static GuildModel CreateForUseOtherPage() => new();

    /// <summary>Asks the server, for the union too if that is wanted.</summary>
    public IObservable<Unit> Initialize(bool withUnion) => new SolvaneClient().Guild.GetGuildAsync(null).SelectMany(reply =>
    {
        if (reply.IsIndependent)
        {
            GuildStatus.Value = null;
        }
        else if (GuildStatus.Value is { } status)
        {
            status.UpdateGuildStatus(reply);
        }
        else
        {
            Initialize(reply);
        }

        return UpdateUnion(reply.GuildUnionId, withUnion);
    });

    public void Initialize(GuildResponse response) => GuildStatus.Value = new(response);

    private IObservable<Unit> UpdateUnion(long? unionId, bool withUnion)
    {
        if (unionId is { } id && withUnion)
        {
            return new SolvaneClient().GuildUnion.GetUnionAsync(id).Do(union => Union.Value = union).Select(_ => Unit.Default);
        }

        if (unionId is null)
        {
            Union.Value = null;
        }

        return Observable.Return(Unit.Default);
    }
}
