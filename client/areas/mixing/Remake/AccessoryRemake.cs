using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>One remake, from the choice of an accessory to the choice between its old extra skills and the new ones.</summary>
public sealed class AccessoryRemake
{
    /// <summary>What each accessory that can be remade costs.</summary>
    public Dictionary<long, AccessoryRemakeResponse> Target { get; private set; } = [];

    /// <summary>None until the server has rolled.</summary>
    public AccessoryRemakeResultResponse? Result { get; private set; }

    /// <summary>The roll that still waits for the player's choice, or none.</summary>
    public static IObservable<AccessoryRemakeResultResponse?> GetResumeRemakeResultResponse() => new SolvaneClient().Accessory.GetResumeRemakeAsync();

    public static IObservable<AccessoryRemake> GetResumeRemake(AccessoryRemakeResultResponse response)
    {
        var model = new AccessoryRemake { Result = response };
        return model.GetTargetResponse().Select(_ => model);
    }

    public static IObservable<Unit> EnterWorkshopAsync() => ResumeOr(static () => NavigationService.Current.NavigateAsync(new CrafterTopSceneArgs()));

    /// <summary>Goes a way, unless there is a remake that the player has left before choosing. Then it leads to that.</summary>
    public static IObservable<Unit> ResumeOr(Func<IObservable<Unit>> way) => GetResumeRemakeResultResponse().SelectMany(waiting => waiting is null
        ? way()
        : GetResumeRemake(waiting).SelectMany(static model => NavigationService.Current.NavigateAsync(new AccessoryRemakeResultSceneArgs(model), SceneStackOperation.Clear)));

    public IObservable<Unit> GetTargetResponse() => new SolvaneClient().Accessory.UnlockAndGetAccessoryRemakeListAsync()
        .Do(reply => Target = reply.AccessoryRemakeResponses.ToDictionary(static entry => entry.UserAccessoryId))
        .ToUnit();

    /// <summary>The items that a remake of it takes.</summary>
    public SolvaneObjectBase GetCost(long userAccessoryId) => (SolvaneObjectBase)SolvaneObjectBase.Create(
        new() { ObjectCategory = ObjectCategory.ConsumableItem, ObjectId = Target[userAccessoryId].RequireItemId, Num = Target[userAccessoryId].RequireItemNum });

    public IObservable<Unit> Remake(long userAccessoryId) => new SolvaneClient().Accessory.RemakeAsync(userAccessoryId).Select(reply =>
    {
        var (user, cost) = (ApplicationContext.Current.User, Target[userAccessoryId]);
        Result = reply;
        user.AccessoryList.ByKey[userAccessoryId].IsUsed = true;
        user.UserItems.ByKey.GetValueOrDefault(cost.RequireItemId)?.Num -= cost.RequireItemNum;
        return Unit.Default;
    });

    /// <param name="isChange">Whether the player takes the new skills.</param>
    public IObservable<AccessoryRemakeFinishedResponse> RemakeFinish(bool isChange) => new SolvaneClient().Accessory
        .RemakeFinishAsync((Result ?? throw new InvalidOperationException("Resultがないです")).RemadeAccessory.UserAccessoryId, isChange)
        .Do(static reply =>
        {
            if (reply.IsChanged)
            {
                ApplicationContext.Current.User.AccessoryList.Update(new(reply.RemadeAccessory));
            }
        });
}
