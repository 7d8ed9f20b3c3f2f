/*
 * Shows one treasure box and takes it from locked through unlocked to opened. SetEditData picks
 * the state from the stored progress, but a box that has only just unlocked is shown locked until
 * PlayTreasureBoxUnlockEffect runs. A tap, or that same routine for a box that opens by itself,
 * starts OpenTreasureBoxCoreCoroutine. This asks the server first, stores the answer in the user
 * data, and only then plays the opening and shows the contents.
 */
using System.Collections;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Share.Responses.Quest;
using Status = Solvane.Share.Enums.UserMainQuestAreaMapTreasureStatus;

namespace Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;

/// <summary>A chest beside the road. A route unlocks it, and a tap opens it.</summary>
public sealed class TreasureObject : PlacedMapObject<TreasureEditData>
{
    private const int BalloonOrder = 1000;

    private static readonly Logger logger = new(nameof(TreasureObject));
    private static readonly Vector3 balloonPlace = new(0.4f, 1, 0);

    [Stored]
    private EffectController treasureEffect = null!;

    /// <summary>The mark on the ground below the box.</summary>
    [Stored]
    private EffectController symbolEffect = null!;

    [Stored]
    private Collider treasureCollider = null!;

    private EffectController? balloon;

    /// <summary>
    /// The numbers go to both effects in SetTreasureBoxState, so they must agree with what these
    /// know.
    /// </summary>
    public enum State
    {
        None = -1,
        Locked = 1,
        UnLockAnimation = 2,
        Unopened = 3,
        OpenAnimation = 4,
        Opened = 5,
    }

    /// <summary>A template for each <see cref="TreasureBoxBalloonType"/> but the first, in their order.</summary>
    [Stored]
    public SceneObject[] Balloons { get; set; } = [];

    public int? SectionNo { get; private set; }

    public int? TreasureId => Record.treasureId;

    public SceneObject TreasureBoxRoot => treasureEffect.SceneObject;

    /// <summary>The player hasn't seen it unlock yet.</summary>
    public bool IsJustUnlocked => TreasureId is { } id && Logic.GetUnlockedTreasures().Contains(id);

    /// <summary>
    /// Null if the record names no treasure, and also if there is no status for the one it names.
    /// </summary>
    private Status? Progress => TreasureId is { } id ? Logic.GetTreasureStatus(id)?.State : null;

    /// <summary>
    /// Throws without a treasure id. Master tests for one, and the other callers get here only
    /// after Progress or Master was found. The id takes the place of the symbol number.
    /// </summary>
    private (int WorldId, int AreaId, int SymbolNo, QuestDifficulty Difficulty) Key => (Logic.Place.WorldId, Logic.Place.AreaId, TreasureId!.Value, Logic.Place.Difficulty);

    /// <summary>None once the map has been left, which also happens while a box opens.</summary>
    private MainQuestAreaMapTreasureMasterResponse? Master =>
        TreasureId is null ? null : MainQuestAreaMapTreasureMasterCache.ByWorldIdAndAreaIdAndSymbolNoAndDifficulty.GetValueOrDefault(Key);

    public override void Initialize(AreaMapLogic logic, MapContentsPool pools)
    {
        base.Initialize(logic, pools);
        GetComponent<MapTap>()!.Tapped += Open;
        // The sound hangs on an event of the animation, so it keeps time with the picture.
        treasureEffect.StateEventAsObservable().Where(static moment => moment.ParameterName == "Unlock")
            .Subscribe(static _ => SolvaneAudioPlayer.SE.Play("SE_0119")).AddTo(LifetimeDisposables);
    }

    public IObservable<Unit> SetEditData(TreasureEditData editData, int? scenario)
    {
        // Despite its name, the parameter is the number of the section: the row passes its own,
        // and the camera uses it for focusing.
        SectionNo = scenario;
        Take(editData);
        // A balloon may be left from an earlier use, as handing the box back doesn't delete it
        // here.
        Delete(ref balloon);
        treasureEffect.Transform.LocalPosition = new(0, Record.boxOffsetY, 0);
        // Set in world space and after Take, so that the box faces as the camera does whatever the
        // angles in its record.
        treasureEffect.Transform.Rotation = MapCamera.Camera.Transform.Rotation;
        SceneObject.SetActive(Progress is not null);
        if (Progress is { } progress)
        {
            // A box that is Unopened but only just unlocked starts as Locked, so that the
            // unlocking can still be played. Unseen also falls to Locked.
            SetTreasureBoxState(IsJustUnlocked ? State.Locked : progress switch { Status.Unopened => State.Unopened, Status.Opened => State.Opened, _ => State.Locked });
        }
        else if (TreasureId is not null)
        {
            logger.Error($"宝箱[ID: {TreasureId}]のデータが存在しません!\nエディットデータとマスターの整合性を確認してください");
        }

        return Observable.ReturnUnit();
    }

    /// <summary>
    /// The box is drawn one step above its mark.
    /// </summary>
    public override void ApplySortingOrder() => (symbolEffect.SortingOrderOffset, treasureEffect.SortingOrderOffset) = (Order, Order + 1);

    public void SetTreasureBoxState(State state)
    {
        // Only a box that is ready to open can be tapped, so taps are off during both animations.
        treasureCollider.enabled = state == State.Unopened;
        foreach (var effect in (EffectController[])[treasureEffect, symbolEffect])
        {
            effect.Play();
            effect.Restart((int)state);
        }
    }

    public IEnumerator PlayTreasureBoxUnlockEffect()
    {
        yield return FocusAsync(SectionNo).ToWait();
        // Ends in Unopened, which also makes the box tappable.
        yield return Animate(State.UnLockAnimation, State.Unopened);
        if (Master is { IsAutoOpening: true })
        {
            yield return OpenTreasureBoxCoreCoroutine();
        }
    }

    /// <summary>The box opens only when the server has handed over what is in it.</summary>
    public IEnumerator OpenTreasureBoxCoreCoroutine()
    {
        // Unseen is let through too, as a box may open by itself right after it unlocks. One that
        // is already opened stops here, so it isn't asked for twice.
        if (Progress is not (Status.Unopened or Status.Unseen))
        {
            yield break;
        }

        SolvaneAudioPlayer.SE.Play("SE_0000");
        // Taken once, before the wait, so that the call is made with one consistent set of values.
        var key = Key;
        // A failed call is logged and becomes an empty result. The routine then ends at the test
        // below with the box still shut and the user data unchanged.
        var call = new SolvaneClient().Quest.OpenQuestAreaTreasureAsync(key.WorldId, key.AreaId, key.SymbolNo, key.Difficulty).Catch((Exception error) =>
        {
            logger.Warning(error);
            return Observable.Empty<OpenAreaTreasureResponse>();
        }).ToWait();
        yield return call;
        if (!call.HasResult)
        {
            yield break;
        }

        // The user data is brought up to date before the animation, so Progress is already right
        // while the box opens.
        Logic.GetCurrentUserModel().ReplaceUserData(call.Result);
        Logic.QuestContext.UpdateUserQuestStatus(call.Result.UserMainQuestAreaMapTreasureResponses);
        // The animation and the contents run side by side, and the routine goes on when both are
        // over.
        yield return Observable.WhenAll(Observable.FromRoutine(PlayTreasureBoxOpenEffect), ShowContentsAsync(call.Result)).ToWait();
        Logic.CloseInput();
    }

    public IEnumerator PlayTreasureBoxOpenEffect()
    {
        Delete(ref balloon);
        yield return FocusAsync(SectionNo).ToWait();
        SolvaneAudioPlayer.SE.Play("SE_0120");
        yield return Animate(State.OpenAnimation, State.Opened);
    }

    /// <summary>Shows what is in a box that is still shut.</summary>
    public void PlayBalloonPopup()
    {
        // Type 1 takes Balloons[0]. A type of 0 gives the index -1, for which ElementAtOrDefault
        // finds nothing, so no balloon is shown. Master data is expected wherever there is
        // progress.
        if (Progress is null or Status.Opened || Balloons.ElementAtOrDefault((int)Master!.BalloonType - 1) is not { } template)
        {
            return;
        }

        // Without this, a second call would leave the first balloon standing with nothing to
        // delete it by.
        Delete(ref balloon);
        balloon = AddEffect(template)!;
        balloon.Transform.LocalPosition = balloonPlace;
        balloon.SortingOrderOffset = BalloonOrder;
    }

    protected override void Rename() => Name = TreasureId is null ? "EmptyTreasure" : $"Treasure: {TreasureId}";

    private void Open()
    {
        if (Logic.CanUserInput.Value && SolvaneSceneBase.IsUserInputEnabled)
        {
            Logic.WithoutInput(OpenTreasureBoxCoreCoroutine).Subscribe().AddTo(LifetimeDisposables);
        }
    }

    private IEnumerator Animate(State movement, State after)
    {
        SetTreasureBoxState(movement);
        // Waits for the box and its mark, as the next state restarts both and would cut the longer
        // one short.
        yield return Observable.WhenAll(treasureEffect.EndAsync(), symbolEffect.EndAsync()).ToWait();
        SetTreasureBoxState(after);
    }

    /// <summary>
    /// The first case that fits wins: a response with both characters and recipes shows only the
    /// characters. The test of Master comes first, so that nothing pops up after the map has been
    /// left.
    /// </summary>
    private IObservable<Unit> ShowContentsAsync(OpenAreaTreasureResponse response) => response switch
    {
        _ when Master is null => Observable.ReturnUnit(),
        { CharacterGetResults.Length: > 0 } => Character.Scripts.Character.GetCharacterResultAsync(response),
        { ReleasedRecipeIds.Length: > 0 } => Logic.GetCurrentUserModel().AccessoryRecipeList.OpenReleaseRecipeScene(response.ReleasedRecipeIds, hasWait: true),
        _ => NavigationService.Current.ShowPopupAsync(new QuestAreaTreasurePopupSceneArgs(Key.WorldId, Key.AreaId, Key.SymbolNo, Key.Difficulty)),
    };
}
