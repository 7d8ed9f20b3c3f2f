using System.Collections;
using System.Globalization;
using Solvane.Quorin.Areas.Gacha.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

public sealed class GachaLotteryOmakeSceneArgs : SolvaneSceneArgsBase
{
    public GachaLotteryOmakeSceneArgs(GachaUnreadLotteryOmakeResponse unreadInfo, GachaAdditionalResults additionalResult)
        : base(SceneNames.GachaLotteryOmake) => (UnreadInfo, AdditionalResult, LoadingDisplay) = (unreadInfo, additionalResult, LoadingDisplay.GetSceneChange());

    public GachaUnreadLotteryOmakeResponse UnreadInfo { get; }

    public GachaAdditionalResults AdditionalResult { get; }
}

/// <summary>Chests, of which the player may open one as an extra.</summary>
public sealed class GachaLotteryOmakeScene : GachaDrawSceneBase
{
    private const double RewardSeconds = 0.33;
    private const double OkSeconds = 0.67;

    private readonly Dictionary<int, Sprite?> lotteryOmakeNumber = [];
    private bool isDrawed;

    [Stored]
    public Button Ok { get; set; } = null!;

    [Stored]
    public EffectPositionFitter[] TreasureBox { get; set; } = [];

    [Stored]
    public UIElement TapMessage { get; set; } = null!;

    [Stored]
    public EffectPositionFitter JackpotEffect { get; set; } = null!;

    [Stored]
    public EffectPositionFitter GetGillEffect { get; set; } = null!;

    [Stored]
    public TextElement ItemName { get; set; } = null!;

    [Stored]
    public UIElement ItemNamePanel { get; set; } = null!;

    public override bool AutoUnload => true;

    private GachaLotteryOmakeSceneArgs Args => RawArg as GachaLotteryOmakeSceneArgs ?? throw new ArgumentNullException("args");

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).SelectMany(_ => Observable.FromRoutine(ReadyTreasureBox));

    protected override void InitializeCore() => BindClick(Ok, () => Args.AdditionalResult.EndAsync());

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            return Observable.ReturnUnit();
        }

        var lottery = Args.UnreadInfo;
        var digits = lottery.LotteryOmakeNumber.Select(source =>
            source.LoadSpriteAsync().Do(sprite => lotteryOmakeNumber[int.Parse(source.AssetName, CultureInfo.InvariantCulture)] = sprite).ToUnit());
        return Observable.WhenAll(
            [base.ArriveAsync(arrival), Load(lottery.TreasureBox, TreasureBox), Load(lottery.JackPotEffect, JackpotEffect), Load(lottery.RewardGetEffect, GetGillEffect), .. digits]);
    }

    private static IObservable<Unit> Load(QuorinAssetSourceResponse source, params EffectPositionFitter[] places) =>
        source.LoadAssetAsync<SceneObject>().Do(template => Array.ForEach(places, place => place.Effect = template!)).ToUnit();

    private static void Play(params string[] sounds) => Array.ForEach(sounds, static sound => SolvaneAudioPlayer.SE.Play(sound));

    private static void Trigger(EffectPositionFitter place, string trigger) => place.Controller.SetParameters(new TriggerAnimatorParameter(trigger));

    private static string TriggerOf(JackpotType jackpot) => jackpot.ToString().ToLowerInvariant();

    private IEnumerator ReadyTreasureBox()
    {
        var lottery = Args.UnreadInfo;
        foreach (var number in Enumerable.Range(1, Math.Min(lottery.LotteryOmakeInfos.Length, TreasureBox.Length)).Except(lottery.FilterSelectNunbers ?? []))
        {
            var box = TreasureBox[number - 1];
            box.Initialize();
            BindClick(box.GetComponent<Button>()!, () => isDrawed ? Observable.ReturnUnit() : DrawAsync(box, number));
            Play("SE_0945");
            yield return null;
        }

        TapMessage.Show(true);
    }

    /// <summary>If the call fails, the player goes on all the same: the gacha top offers the chests again.</summary>
    private IObservable<Unit> DrawAsync(EffectPositionFitter box, int number)
    {
        isDrawed = true;
        TapMessage.Show(false);
        return new SolvaneClient().Gacha.DrawLotteryOmakeAsync(number)
            .SelectMany(reply => SolvaneObjectBase.Create(reply.Result.Item).Icon.Take(1)
                .Do(icon => OpenBox(box, reply.Result, icon))
                .Delay(RewardSeconds)
                .Do(_ => ShowReward(reply.Result)))
            .Delay(OkSeconds)
            .ToUnit()
            .Ensure(() => Ok.Show(true));
    }

    private static void OpenBox(EffectPositionFitter box, GachaLotteryOmakeResponse prize, Sprite? icon)
    {
        Play(prize.Jackpot == JackpotType.Big ? ["SE_0947", "SE_0949"] : ["SE_0946", "SE_0948"]);
        if (prize.ObjectCategory == ObjectCategory.Gil)
        {
            Play(prize.Jackpot switch { JackpotType.Small => "SE_0941", JackpotType.Middle => "SE_0942", _ => "SE_0943" });
            Trigger(box, TriggerOf(prize.Jackpot));
            return;
        }

        box.Controller.GetComponent<ReplaceSpriteForEffect>()!.ReplaceSprite(icon);
        Trigger(box, "item");
    }

    private void ShowReward(GachaLotteryOmakeResponse prize)
    {
        if (prize.Jackpot != JackpotType.Small)
        {
            JackpotEffect.Initialize();
            Trigger(JackpotEffect, TriggerOf(prize.Jackpot));
        }

        GetGillEffect.Initialize();
        var gil = prize.ObjectCategory == ObjectCategory.Gil ? $"{prize.Num}" : "";
        foreach (var place in GetGillEffect.Controller.GetComponentsInChildren<ReplaceSpriteForEffect>(true).Where(place => place.Index < gil.Length))
        {
            place.ReplaceSprite(lotteryOmakeNumber[gil[^(place.Index + 1)] - '0']);
        }

        GetGillEffect.Controller.SetParameters(new IntAnimatorParameter("getgill", gil.Length > 0 ? prize.Num : 0));
        ItemName.Text = SolvaneObjectBase.Create(prize.Item).NameWithNumText;
        ItemNamePanel.Show(gil.Length == 0);
    }
}
