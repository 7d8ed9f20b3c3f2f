using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>A guild that screens show: the player's own, or another.</summary>
public abstract class GuildModelBase
{
    /// <summary>The <see cref="LastStatus"/>, or none before the first look and for players without a guild.</summary>
    public ReactiveProperty<GuildStatus?> GuildStatus { get; } = new();

    /// <summary>
    /// Always the same object. Without a guild it is empty, so that screens can go on that still show one which the player has lost;
    /// the server then tells them so.
    /// </summary>
    public GuildStatus LastStatus { get; } = new(NoGuild);

    public ReactiveProperty<bool> IsIndependents { get; } = new(true);

    public ReactiveProperty<bool> ViewGuildBattleButton { get; } = new(false);

    public ReactiveProperty<GuildUnionResponse?> Union { get; } = new();

    /// <summary>The event that is on, or the last one. None before the server has told of any.</summary>
    public ReactiveProperty<GuildBattleEventModel?> GuildBattleEventModel { get; } = new();

    protected static GuildResponse NoGuild => new() { IsIndependent = true, Name = "", Message = "" };

    /// <summary>Asks for the player's guild and opens its screen, or the one for players without a guild, on an empty stack.</summary>
    public static IObservable<Unit> NavigateOwnGuild(FirstView fistView = FirstView.Top, bool withUnload = false) =>
        new SolvaneClient().Guild.GetGuildAsync(null).SelectMany(reply => NavigateOwnGuild(reply, fistView, withUnload));

    /// <inheritdoc cref="NavigateOwnGuild(FirstView, bool)"/>
    public static IObservable<Unit> NavigateOwnGuild(GuildResponse reply, FirstView fistView, bool withUnload, Func<IObservable<Unit>>? resourceCleaner = null)
    {
        if (reply.IsIndependent)
        {
            GuildModel.Instance().Initialize(reply);
        }

        SceneArgsBase args = reply.IsIndependent
            ? new IndependentTopSceneArgs(resourceCleaner)
            : new MyGuildTopSceneArgs(resourceCleaner) { GuildStatus = reply, FirstView = fistView };
        return withUnload ? NavigationService.Current.NavigateWithUnloadSelfAsync(args) : NavigationService.Current.NavigateAsync(args, SceneStackOperation.Clear);
    }

    /// <summary>Leads a player who is no longer in the guild to where they can find another. Others stay where they are.</summary>
    public static IObservable<Unit> LeaveLostGuild() => GuildModel.Instance().Initialize(withUnion: false)
        .SelectMany(static _ => GuildModel.Instance().IsIndependents.Value ? NavigateOwnGuild() : Observable.ReturnUnit());

    /// <summary>Players without a guild come to where they can find one.</summary>
    public static IObservable<Unit> NavigateGuildBattleTop()
    {
        var model = GuildModel.Instance();
        return (model.GuildStatus.Value is null ? model.Initialize(withUnion: false) : Observable.ReturnUnit()).SelectMany(_ => model.IsIndependents.Value
            ? NavigateOwnGuild()
            : NavigationService.Current.NavigateAsync(new GuildBattleTopSceneArgs(), SceneStackOperation.Push));
    }

    /// <summary>Takes what the server says of the guild, or that there is none.</summary>
    public virtual void Initialize(GuildResponse response) => Changes.Together(() =>
    {
        if (response.IsIndependent)
        {
            (GuildStatus.Value, GuildBattleEventModel.Value) = (null, null);
        }

        LastStatus.UpdateGuildStatus(response);
        if (!response.IsIndependent)
        {
            UpdateGuildBattleVEventModel(response);
            GuildStatus.Value = LastStatus;
        }
    });

    /// <summary>Takes the event that is on, or else the last one. A record without either leaves it as it is.</summary>
    public void UpdateGuildBattleVEventModel(GuildResponse response)
    {
        if ((response.GuildBattleEvent ?? response.LastGuildBattleEvent) is { } current)
        {
            GuildBattleEventModel.Value = new(current);
        }
    }

    /// <summary>Follows something of whichever status is held.</summary>
    public IObservable<T> Follow<T>(Func<GuildStatus, IObservable<T>> part) => GuildStatus.Select(status => status is null ? Observable.Empty<T>() : part(status)).Switch();

    protected IObservable<Unit> FetchUnion(long unionId) => new SolvaneClient().GuildUnion.GetUnionAsync(unionId).Do(union => Union.Value = union).ToUnit();
}

public static class GuildModelExtensions
{
    /// <summary>Follows something of whichever guild is shown.</summary>
    public static IObservable<T> Follow<T>(this IObservable<GuildModelBase> models, Func<GuildStatus, IObservable<T>> part) => models.Select(model => model.Follow(part)).Switch();
}
