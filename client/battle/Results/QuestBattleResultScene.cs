/*
 * Leads the player through the result of a quest battle. On a new arrival ArriveAsync takes the
 * response from the arguments or asks the server, and LoadAsync builds the model from it.
 * InitializeCore hands the model to the window and OnReady opens it. The model is what these steps
 * share: if it is still null when the scene is ready, there is nothing to show and the player is
 * sent home.
 */
using Solvane.Quorin.Areas.Battle.Presenters.QuestResult;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scenes;

/// <summary>What a quest battle has brought, panel after panel.</summary>
public sealed class QuestBattleResultScene : CampSceneBase
{
    /// <summary>
    /// Set only in LoadAsync. It stays null when the response was not valid, and the other methods
    /// take that as the sign that there is no result.
    /// </summary>
    private QuestResultModel? model;

    [Stored]
    public BattleResultWindowPresenter ResultWindow { get; set; } = null!;

    [Stored]
    public BattleResultPartyPresenter Party { get; set; } = null!;

    [Stored]
    public QuestScenery Scenery { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasTitlebar => false;

    public override bool UseDefaultTransitionAnimation => false;

    /// <summary>Over the quest's name, which everybody knows by then.</summary>
    public override Thickness? PlaceForPower => new(0, 130, 0, 0);

    /// <summary>It shows one result, and stays only for players who will come back to it.</summary>
    public override bool AutoUnload => model is null or { CurrentWindow: QuestResultWindowType.End } || !NavigationService.Current.SceneStack.Any(place => place.Args == RawArg);

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (model is null)
        {
            // Clears the stack, so that going back from home does not lead to this empty result.
            NavigationService.Current.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear).Subscribe();
        }
        else
        {
            ResultWindow.Open();
        }
    }

    /// <summary>Turns the page, like the button.</summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType)
    {
        // Back does not leave the scene, and the value is returned at once without waiting for the
        // window.
        ResultWindow.Complete();
        return Observable.ReturnUnit();
    }

    protected override bool CanGlobalBackCore() => true;

    protected override void InitializeCore()
    {
        if (model is not null)
        {
            ResultWindow.Initialize(model, SceneShared);
        }
    }

    /// <summary>Without a result the server makes one up.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        // On any other arrival the model is still there, and loading again would replace it.
        if (arrival != Arrival.Anew)
        {
            return Observable.ReturnUnit();
        }

        var args = RawArg as QuestBattleResultSceneArgs;
        return (args?.Response is { } known ? Observable.Return(known) : new SolvaneClient().Battle.GetTestResultAsync())
            .SelectMany(result => result.IsValid ? LoadAsync(result, args) : Observable.ReturnUnit());
    }

    private IObservable<Unit> LoadAsync(BattleResultResponse result, QuestBattleResultSceneArgs? args)
    {
        // Music that is already playing goes on. Otherwise the piece depends on whether the battle
        // was won.
        if (!SolvaneAudioPlayer.Music.IsPlaying())
        {
            SolvaneAudioPlayer.Music.Play(result.IsClear ? "bgm024" : "bgm023");
        }

        model = new QuestResultModel(result) { LobbyRoomInfo = args?.LobbyRoomInfo }.AddTo(LifetimeDisposables);
        model.Faces.AddTo(LifetimeDisposables);
        model.TrackEvent();
        // The pattern asks for at least one fighter. Null arguments or an empty party fall back to
        // the faces of the model's members.
        Party.Show(args is { Party: [_, ..] fighters } ? fighters : Array.ConvertAll(model.Members, static member => member.Face), result.IsClear);
        // Scenery and pictures load side by side, and the arrival is over when both are done.
        return Observable.WhenAll(Scenery.ShowAsync(QuestMasterCache.ByQuestIdAndDifficulty[(result.QuestId, result.Difficulty)].QuestGroupId), model.LoadPicturesAsync());
    }
}
