/*
 * Turns a login response into a chain of screens. ScreensFor yields one deferred set of scene
 * arguments for each bonus the response holds, Open navigates to it and waits for the result, and
 * Concat starts a screen only when the one before has completed. A failure is logged and replaced
 * by a normal value inside Open, so the remaining screens still follow.
 */
using Solvane.Quorin.Areas.LoginBonus.Scenes;
using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Quorin.Areas.LoginBonus.Scripts;

/// <summary>Shows what a login has brought, one bonus after the other.</summary>
public static class LoginBonusSequence
{
    private static readonly Logger logger = new(nameof(LoginBonusSequence));

    /// <summary>Gives one value when the player has seen everything. A bonus that can't be shown is left out; the player has it anyway.</summary>
    public static IObservable<Unit> ShowAsync(LoginBonusResponse response) =>
        ScreensFor(response).Select(Open).Concat().LastOrDefaultAsync();

    /// <summary>
    /// The order of the yields is the order on screen. A response with comeback, daily and
    /// limited-time bonuses gives three screens in that order.
    /// </summary>
    private static IEnumerable<IObservable<SceneArgsBase>> ScreensFor(LoginBonusResponse response)
    {
        if (response.BeginnerLoginBonus is not null)
        {
            yield return Build(() => new BeginnerLoginBonusSceneArgs(new(response)));
        }

        if (response.ComebackLoginBonus is not null)
        {
            yield return Build(() => new ComebackLoginBonusSceneArgs(new(response)));
        }

        // Daily and special bonuses share one scene, so having both still gives one screen. The
        // length pattern rejects null as well as an empty array.
        if (response.DailyLoginBonus is not null || response.SpecialLoginBonuses is { Length: > 0 })
        {
            yield return Observable.Defer(() => LoginBonusInfo.GetLoginBonusInfo(response)).Select(static info => new LoginBonusSceneArgs(info));
        }

        if (response.LimitedTimeLoginBonuses is { Length: > 0 })
        {
            yield return Build(() => new LimitedTimeLoginBonusSceneArgs(new(response)));
        }

        if (response.ContinuousLoginBonus is not null)
        {
            yield return Build(() => new ContinuousLoginBonusSceneArgs(new(response)));
        }

        if (response.TotalLoginBonus is { IsUnlockedAlready: false } total)
        {
            yield return Build(() => new TotalLoginBonusSceneArgs(TotalLoginBonusInfo.Create(total)));
        }
    }

    /// <summary>
    /// Puts off creating the arguments until subscription. An exception from an info's constructor,
    /// such as the one LoginBonusRun throws for an unknown place, then reaches the Catch in Open
    /// instead of breaking the enumeration in ScreensFor.
    /// </summary>
    private static IObservable<SceneArgsBase> Build(Func<SceneArgsBase> create) => Observable.Defer(() => Observable.Return(create()));

    private static IObservable<Unit> Open(IObservable<SceneArgsBase> screen) => screen
        .SelectMany(static args => NavigationService.Current.NavigateWithWaitResultAsync<Unit>(args, false))
        .Catch((Exception error) =>
        {
            logger.Exception(error);
            return Observable.ReturnUnit();
        });
}
