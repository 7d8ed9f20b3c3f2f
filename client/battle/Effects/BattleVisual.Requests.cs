/*
 * Passes display requests from the battle to whoever draws them, without touching pools or
 * timelines. Each request has a private subject, a method that pushes into it and a property that
 * shows it as a plain observable. A call reaches the current subscribers before it returns, unless
 * they choose to put the work off. Nothing is held here between calls, so the views must subscribe
 * before the battle starts asking.
 */
using Solvane.Quorin.Features.EnemyCreaation;
using Solvane.Share.HubResponses.Battle.Guild;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>
/// Carries no number, unlike the other marks: a miss is shown from its place and the category of
/// the skill alone.
/// </summary>
public readonly record struct BattleVisualMissRequest(Vector2 WorldPosition, CommandSkillCategory SkillCategory);

/// <content>The requests that are only handed on to the views.</content>
public abstract partial class BattleVisual
{
    /// <summary>
    /// A subject replays nothing: a request raised while no one listens is lost, and a late
    /// subscriber gets only those that follow.
    /// </summary>
    private readonly Subject<ImageNumberParameters> numbers = new();
    /// <summary>
    /// Weak and resist marks carry the same parameters as plain numbers, so only the stream they
    /// arrive on tells the three apart. Pushing into the wrong subject would compile and show the
    /// wrong mark.
    /// </summary>
    private readonly Subject<ImageNumberParameters> weakMarks = new();
    private readonly Subject<ImageNumberParameters> resistMarks = new();
    private readonly Subject<BattleVisualMissRequest> misses = new();
    private readonly Subject<FadeOutParameters> fadeOuts = new();
    private readonly Subject<FadeInParameters> fadeIns = new();
    /// <summary>
    /// Background fades have their own pair of streams, since their parameters do not say what is
    /// to be faded.
    /// </summary>
    private readonly Subject<FadeOutParameters> backgroundFadeOuts = new();
    private readonly Subject<FadeInParameters> backgroundFadeIns = new();
    private readonly Subject<GuildBattleClimaxResponse> climaxes = new();
    private readonly Subject<GuildBattleSpSkillRateBoostResponse> boosts = new();

    public IObservable<ImageNumberParameters> OnImageNumberRequestedAsObservable => numbers;

    public IObservable<ImageNumberParameters> OnWeakRequestedAsObservable => weakMarks;

    public IObservable<ImageNumberParameters> OnRegistRequestedAsObservable => resistMarks;

    public IObservable<BattleVisualMissRequest> OnMissRequestedAsObservable => misses;

    public IObservable<FadeOutParameters> OnFadeOutRequestedAsObservable => fadeOuts;

    public IObservable<FadeInParameters> OnFadeInRequestedAsObservable => fadeIns;

    public IObservable<FadeOutParameters> OnFadeOutForBackgroundRequestedAsObservable => backgroundFadeOuts;

    public IObservable<FadeInParameters> OnFadeInForBackgroundRequestedAsObservable => backgroundFadeIns;

    public IObservable<GuildBattleClimaxResponse> OnClimax => climaxes;

    public IObservable<GuildBattleSpSkillRateBoostResponse> OnSpSkillRateBoost => boosts;

    public void ShowImageNumber(int value, NumberPresentationType presentationType, int numberAssetId, Vector2 worldPosition) =>
        numbers.OnNext(new(value, presentationType, numberAssetId, worldPosition));

    public void ShowWeak(int value, NumberPresentationType presentationType, int numberAssetId, Vector2 worldPosition) =>
        weakMarks.OnNext(new(value, presentationType, numberAssetId, worldPosition));

    public void ShowRegist(int value, NumberPresentationType presentationType, int numberAssetId, Vector2 worldPosition) =>
        resistMarks.OnNext(new(value, presentationType, numberAssetId, worldPosition));

    public void ShowMiss(Vector2 worldPosition, CommandSkillCategory skillCategory) => misses.OnNext(new(worldPosition, skillCategory));

    public void FadeOut(FadeOutParameters parameters) => fadeOuts.OnNext(parameters);

    public void FadeIn(FadeInParameters parameters) => fadeIns.OnNext(parameters);

    public void FadeOutForBackground(FadeOutParameters parameters) => backgroundFadeOuts.OnNext(parameters);

    public void FadeInForBackground(FadeInParameters parameters) => backgroundFadeIns.OnNext(parameters);

    public void PlayClimax(GuildBattleClimaxResponse response) => climaxes.OnNext(response);

    public void PlaySpSkillRateBoost(GuildBattleSpSkillRateBoostResponse response) => boosts.OnNext(response);
}
