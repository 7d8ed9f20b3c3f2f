/*
 * Keeps the player's tutorial progress and the choices made in it, and leads from one main
 * tutorial step to the next screen. UpdateNextMainTutorial gets the server's answer,
 * UpdateByResponse copies it here and into the user model, and GoOn then calls
 * ReStartMainTutorial, which picks the screen by the new status. EndMainTutorialStep may send the
 * call earlier; its answer waits in a shared field until UpdateNextMainTutorial takes it. The
 * tutorials of single features are simpler: each has an update method that moves the local status
 * on after the server's answer.
 */
using Solvane.Quorin.Areas.Avatar.Scenes;
using Solvane.Quorin.Areas.Avatar.Scripts;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Quorin.Features.UI.Notification;
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>
/// How far the player has come in the main tutorial and in those of single features. The server moves the main tutorial;
/// the others go on here once the server has agreed.
/// </summary>
public sealed class UserTutorialModel : DisposableLogicBase
{
    private static readonly Logger logger = new(nameof(UserTutorialModel));

    /// <summary>The server's answer to the end of the present step, while the player still reads its last words.</summary>
    private IObservable<UserTutorialResponse>? ending;

    /// <summary>
    /// Building the model has all the effects of UpdateByResponse: the current user in the
    /// application context is updated and a milestone may be reported. That user must therefore
    /// exist first.
    /// </summary>
    public UserTutorialModel(UserTutorialResponse response) => UpdateByResponse(response);

    /// <summary>
    /// ReStartMainTutorial and SceneOf compare this by order as well as by value, so the place of a
    /// status in the enum decides where it leads.
    /// </summary>
    public MainTutorialStatus MainTutorialStatus { get; set; }

    /// <summary>The features whose tutorials have been opened.</summary>
    public TutorialOpenFunctionStatus OpenFunctionStatus { get; set; }

    public GatherTutorialStatus GatherTutorialStatus { get; set; }

    public AccessoryTutorialStatus AccessoryTutorialStatus { get; set; }

    public GuildTutorialStatus GuildTutorialStatus { get; set; }

    /// <summary>The colosseum has none any more.</summary>
    public ColosseumTutorialStatus ColosseumTutorialStatus { get; set; } = ColosseumTutorialStatus.End;

    public AccessoryDissolutionTutorialStatus AccessoryDissolutionTutorialStatus { get; set; }

    public QuestJoiningTutorialStatus QuestJoiningTutorialStatus { get; set; }

    public MultiPlayTutorialStatus MultiPlayTutorialStatus { get; set; }

    public ReviewTutorialStatus ReviewTutorialStatus { get; set; }

    public GuildBattleTutorialStatus GuildBattleTutorialStatus { get; set; }

    public TicketQuestTutorialStatus TicketQuestTutorialStatus { get; set; }

    // What the player has chosen so far, until the server has stored it.
    public string Name { get; set; } = "";

    public RoleType RoleType { get; set; }

    public CharacterSex AvatarSex { get; set; }

    public int AvatarFaceId { get; set; }

    public int AvatarEyeColorId { get; set; }

    public int AvatarHairId { get; set; }

    public int AvatarHairColorId { get; set; }

    public int VoiceId { get; set; }

    public int GachaCharacterId { get; set; }

    /// <summary>How far the lesson on summoning is. The server doesn't keep it.</summary>
    public TutorialGacha.TutorialGachaNavigatePattern GachaNavigatePattern { get; set; }

    public bool IsMainTutorialEnd => MainTutorialStatus == MainTutorialStatus.End;

    /// <summary>
    /// Wider than TutorialHome.IsFirstGachaTutorial, which is true for FirstGacha alone; here
    /// AssetDownload2 counts too.
    /// </summary>
    public bool IsGachaTutorial => MainTutorialStatus is MainTutorialStatus.AssetDownload2 or MainTutorialStatus.FirstGacha;

    public bool IsCharacterGrowTutorial => MainTutorialStatus == MainTutorialStatus.CharacterGrow;

    public bool IsJobGrowTutorial => MainTutorialStatus == MainTutorialStatus.JobGrow;

    public bool IsAccessoryTutorialOpen => OpenFunctionStatus.HasFlag(TutorialOpenFunctionStatus.Accessory);

    /// <summary>
    /// None is also the status of a player who hasn't opened the feature, so the flag has to be
    /// checked as well. The later statuses, such as Mix, speak for themselves and are tested
    /// without it.
    /// </summary>
    public bool IsCraftTutorial => IsAccessoryTutorialOpen && AccessoryTutorialStatus == AccessoryTutorialStatus.None;

    public bool IsMixTutorial => AccessoryTutorialStatus == AccessoryTutorialStatus.Mix;

    public bool IsAccessoryEditTutorial => AccessoryTutorialStatus == AccessoryTutorialStatus.DeckEdit;

    public bool IsAccessoryTutorialEnd => AccessoryTutorialStatus == AccessoryTutorialStatus.End;

    public bool IsGatherTutorialOpen => OpenFunctionStatus.HasFlag(TutorialOpenFunctionStatus.Gather);

    /// <summary>
    /// Needs the flag for the same reason as IsCraftTutorial: a status of None doesn't tell "not
    /// opened" from "opened and not begun".
    /// </summary>
    public bool IsGatherTutorial => IsGatherTutorialOpen && GatherTutorialStatus == GatherTutorialStatus.None;

    public bool IsSpriTutorial => GatherTutorialStatus == GatherTutorialStatus.Spri;

    public bool IsGatherTutorialEnd => GatherTutorialStatus == GatherTutorialStatus.End;

    public bool IsAccessoryDissolutionTutorialEnd => AccessoryDissolutionTutorialStatus == AccessoryDissolutionTutorialStatus.End;

    public bool IsQuestJoiningTutorialEnd => QuestJoiningTutorialStatus == QuestJoiningTutorialStatus.End;

    public bool IsMultiPlayTutorialEnd => MultiPlayTutorialStatus == MultiPlayTutorialStatus.End;

    public bool IsReviewTutorialStatusEnd => ReviewTutorialStatus == ReviewTutorialStatus.End;

    public bool IsGuildBattleTutorialStatusEnd => GuildBattleTutorialStatus == GuildBattleTutorialStatus.End;

    public bool IsTicketQuestTutorialStatusEnd => TicketQuestTutorialStatus == TicketQuestTutorialStatus.End;

    /// <summary>Tells the server of a step within a status. Nobody waits for the answer.</summary>
    public static void AddMainTutorialStatusHistory(MainTutorialDetailStatus status) => new SolvaneClient().Tutorial.AddMainTutorialStatusHistoryAsync(status).Subscribe();

    /// <summary>Whether the feature is open and its tutorial not over.</summary>
    public bool IsStartFunctionTutorial(TutorialOpenFunctionStatus function) => OpenFunctionStatus.HasFlag(function) && function switch
    {
        TutorialOpenFunctionStatus.Gather => !IsGatherTutorialEnd,
        TutorialOpenFunctionStatus.Accessory => !IsAccessoryTutorialEnd,
        TutorialOpenFunctionStatus.Guild => GuildTutorialStatus != GuildTutorialStatus.End,
        TutorialOpenFunctionStatus.Colosseum => ColosseumTutorialStatus != ColosseumTutorialStatus.End,
        _ => false,
    };

    /// <summary>Takes the server's record, and hands what it says of the player to the player's model.</summary>
    public void UpdateByResponse(UserTutorialResponse response)
    {
        // ColosseumTutorialStatus is not among the values taken over here, so a response leaves it
        // as it is, which is End from the start.
        MainTutorialStatus = response.MainTutorialStatus;
        OpenFunctionStatus = response.OpenFunctionStatus;
        GatherTutorialStatus = response.GatherTutorialStatus;
        AccessoryTutorialStatus = response.AccessoryTutorialStatus;
        GuildTutorialStatus = response.GuildTutorialStatus;
        AccessoryDissolutionTutorialStatus = response.AccessoryDissolutionTutorialStatus;
        QuestJoiningTutorialStatus = response.QuestJoiningTutorialStatus;
        MultiPlayTutorialStatus = response.MultiPlayTutorialStatus;
        ReviewTutorialStatus = response.ReviewTutorialStatus;
        GuildBattleTutorialStatus = response.GuildBattleTutorialStatus;
        TicketQuestTutorialStatus = response.TicketQuestTutorialStatus;
        // Replaces the choices held here with the server's, so whatever the player has chosen must
        // be sent before a response is applied.
        SetUserSettting(
            response.Name, response.RoleType, response.AvatarSex, response.AvatarFaceId, response.AvatarEyeColorId, response.AvatarHairId, response.AvatarHairColorId, response.VoiceId);
        GachaCharacterId = response.GachaCharacterId;
        // Goes to the user in the application context, not to this model, and touches just the
        // parts that the response holds.
        Update(ApplicationContext.Current.User, response);
        // Judges by MainTutorialStatus, so it has to come after that has been taken from the
        // response.
        TellMilestone();
    }

    /// <summary>
    /// Five of the parameters are plain integers that the compiler can't tell apart: face, eye
    /// colour, hair, hair colour, voice. Callers must keep to this order.
    /// </summary>
    public void SetUserSettting(string name, RoleType roleType, CharacterSex sex, int faceId, int eyeColor, int hairId, int hairColor, int voiceId)
    {
        Name = name;
        RoleType = roleType;
        AvatarSex = sex;
        AvatarFaceId = faceId;
        AvatarEyeColorId = eyeColor;
        AvatarHairId = hairId;
        AvatarHairColorId = hairColor;
        VoiceId = voiceId;
    }

    /// <summary>Has the server end the present step as soon as its work is done: who closes the game at the last words needn't do it again.</summary>
    public void EndMainTutorialStep()
    {
        // An answer that is pending or already in is kept, so calling this twice in one step sends
        // one request.
        if (ending is null)
        {
            // PublishLast keeps the final value or the error for those who subscribe later, which
            // lets UpdateNextMainTutorial come long after the call is over. This call carries no
            // player settings; for UserSetting they are sent by UpdateNextMainTutorial.
            var reply = new SolvaneClient().Tutorial.UpdateMainTutorialStatusAsync().PublishLast();
            ending = reply;
            // Starts the call without waiting for a subscriber. Without it the published sequence
            // would never run, and UpdateNextMainTutorial would wait on it for ever.
            reply.Connect();
        }
    }

    /// <summary>Ends the present step, be it played or skipped, and leads to the screen of the next.</summary>
    public IObservable<Unit> UpdateNextMainTutorial()
    {
        // Thrown straight at the caller and not through the returned sequence, so an error handler
        // on the subscription doesn't see it.
        if (IsMainTutorialEnd)
        {
            throw new NotSupportedException("The main tutorial has ended.");
        }

        var tutorial = new SolvaneClient().Tutorial;
        // A reply from EndMainTutorialStep is used in place of a new call, so that one step isn't
        // ended twice. Otherwise UserSetting sends the player's choices along, and the other
        // statuses send none.
        var reply = ending ?? (MainTutorialStatus == MainTutorialStatus.UserSetting
            ? tutorial.UpdateMainTutorialStatusAndUserSettingsAsync(Name, RoleType, AvatarSex, AvatarFaceId, AvatarEyeColorId, AvatarHairId, AvatarHairColorId, VoiceId)
            : tutorial.UpdateMainTutorialStatusAsync());
        // Cleared before the answer is in. The next step, or the same one played again after a
        // refusal, must make its own call and not get this old reply.
        ending = null;

        // The response is applied first, because ListenForNotices and GoOn both go by the new
        // status. DefaultIfEmpty gives a refused call one value, so that GoOn runs all the same:
        // refused at CharacterGrow, the status stays there and the player is led to CharacterGrow
        // again.
        return reply.Do(UpdateByResponse).Do(_ => ListenForNotices()).ToUnit().DefaultIfEmpty().SelectMany(_ => GoOn());
    }

    /// <summary>
    /// Leads to the present step once the player has read why a call was refused, if one was: such a call ends without a value, and its step is given anew.
    /// </summary>
    /// <remarks>The screen that asks is unloaded on the way, and must not take the rest of the way with it.</remarks>
    public IObservable<Unit> GoOn() => SolvaneNavigationService.Current!.Messages.WhenRead().SelectMany(_ => ReStartMainTutorial()).PublishLast().AutoConnect();

    /// <summary>Leads to the screen on which the present step is played.</summary>
    public IObservable<Unit> ReStartMainTutorial()
    {
        // Status and navigation are read once, so the whole way is chosen by the status at the
        // time of the call.
        var (status, navigation) = (MainTutorialStatus, NavigationService.Current);
        SpectacleTheater.Current.CleanCharacters(isOnlyCache: false);
        // From Battle2 to FirstGacha, both included, the quest finalizer does the redirecting, so
        // neither SceneOf nor the unloading below takes part.
        if (status is >= MainTutorialStatus.Battle2 and <= MainTutorialStatus.FirstGacha)
        {
            return Observable.FromRoutine(() => QuestFinalizer.Current.FinalizeAndRedirectAsyncForTutorialBattleYield(status));
        }

        // The growth statuses, CharacterGrow to JobGrow, share the equipment menu. The rest go by
        // SceneOf and clear the scene stack, so there is no way back into the step before.
        var arrived = status is >= MainTutorialStatus.CharacterGrow and <= MainTutorialStatus.JobGrow
            ? navigation.ForceNavigateAsync(new EquipMenuTopSceneArgs())
            : navigation.NavigateAsync(SceneOf(status), SceneStackOperation.Clear);
        // Old scenes are unloaded after the new one has arrived, and memory is cleaned after that,
        // since what a loaded scene still uses can't be freed.
        return arrived.SelectMany(_ => navigation.UnloadAllAsync()).Do(static _ => MemoryCleaning.Clean(MemoryCleaningMethod.All));
    }

    /// <summary>
    /// In this and the updates below, the local status goes one on when the server's answer comes
    /// in. If the call fails or ends without a value, it stays where it was. The step is taken
    /// inside Do, so the caller must subscribe.
    /// </summary>
    public IObservable<Unit> UpdateColosseumTutorialStatus() =>
        new SolvaneClient().Tutorial.UpdateNextColosseumTutorialStatusAsync().Do(_ => ColosseumTutorialStatus = ColosseumTutorialStatus.Next());

    public IObservable<Unit> UpdateGuildTutorialStatus() =>
        new SolvaneClient().Tutorial.UpdateNextGuildTutorialStatusAsync().Do(_ => GuildTutorialStatus = GuildTutorialStatus.Next());

    public IObservable<Unit> UpdateGuildBattleTutorialStatus() =>
        new SolvaneClient().Tutorial.UpdateNextGuildBattleTutorialStatusAsync().Do(_ => GuildBattleTutorialStatus = GuildBattleTutorialStatus.Next());

    public IObservable<Unit> UpdateTicketQuestTutorialStatus() =>
        new SolvaneClient().Tutorial.UpdateNextTicketQuestTutorialStatusAsync().Do(_ => TicketQuestTutorialStatus = TicketQuestTutorialStatus.Next());

    public IObservable<Unit> UpdateNextQuestJoiningTutorialStatus() =>
        new SolvaneClient().Tutorial.UpdateNextQuestJoiningTutorialStatusAsync().Do(_ => QuestJoiningTutorialStatus = QuestJoiningTutorialStatus.Next());

    public IObservable<Unit> UpdateNextMultiTutorialStatus() =>
        new SolvaneClient().Tutorial.UpdateNextMultiPlayTutorialStatusAsync().Do(_ => MultiPlayTutorialStatus = MultiPlayTutorialStatus.Next());

    public IObservable<Unit> UpdateNextReviewTutorialStatus() =>
        new SolvaneClient().Tutorial.UpdateNextReviewTutorialStatusAsync().Do(_ => ReviewTutorialStatus = ReviewTutorialStatus.Next());

    /// <summary>
    /// Goes through the accessory service and not the tutorial service, but follows the same rule
    /// as the updates above.
    /// </summary>
    public IObservable<Unit> UpdateNextAccessoryDissolutionTutorialStatus() => new SolvaneClient().Accessory
        .UpdateNextAccessoryDissolutionTutorialStatusAsync()
        .Do(_ => AccessoryDissolutionTutorialStatus = AccessoryDissolutionTutorialStatus.Next());

    /// <summary>
    /// UserSetting and FirstStory have screens of their own. None, InitialGacha and whatever comes
    /// after FirstStory lead home. What is left lies before FirstStory and leads to the battle
    /// movie, so a status newly put into that range would go there without a change here.
    /// </summary>
    private static SceneArgsBase SceneOf(MainTutorialStatus status) => status switch
    {
        MainTutorialStatus.UserSetting => new PlayerCreateSceneArgs(),
        MainTutorialStatus.FirstStory => new QuestAreaMapSceneArgs(QuestTutorialConstants.FirstWorldId, QuestTutorialConstants.FirstAreaId, QuestDifficulty.Normal),
        MainTutorialStatus.None or MainTutorialStatus.InitialGacha or > MainTutorialStatus.FirstStory => new HomeSceneArgs(),
        _ => new TutorialBattleMovieSceneArgs(isTutorial: true) { LoadingDisplay = LoadingDisplay.GetSceneChange() },
    };

    /// <summary>Those who have had the tutorial do this when the game starts.</summary>
    private void ListenForNotices()
    {
        // Called after each answered step, but passes once, when the answer has just ended the
        // main tutorial; UpdateNextMainTutorial refuses to run after that.
        if (IsMainTutorialEnd)
        {
            // An error ends up in the log as a warning, so trouble with notifications doesn't stop
            // the way to the next screen. The listener below starts without waiting for this.
            CampNotificationManager.Current.InitializeAndObserveAsync().Subscribe(static _ => { }, static error => logger.Warning(error));
            GeneralNotification.Instance.StartListener();
        }
    }

    private void TellMilestone()
    {
        // The status reached stands for what the player has just finished: arriving at JobGrow
        // reports the deck edit as completed. Statuses not named here report nothing.
        switch (MainTutorialStatus)
        {
            case MainTutorialStatus.OneChapterOpen:
                AnalyticsEvents.Quest_ChapterUnlocked(1);
                break;
            case MainTutorialStatus.FirstGacha:
                AnalyticsEvents.Tutorial_HomeUnlocked();
                break;
            case MainTutorialStatus.JobGrow:
                AnalyticsEvents.Tutorial_DeckEditCompleted();
                break;
        }
    }

    private static void Update(UserModel user, UserTutorialResponse response)
    {
        // A part that is null was not sent, and the user's present data for it stays.
        IfThere(response.UserResponse, user.Refresh);
        IfThere(response.UserDataResponse, user.ReplaceUserData);
        // Written as a lambda, like those below, so that the user's sub-model is looked up only if
        // there is something to give it.
        IfThere(response.UserAvatarResponse, avatar => user.UserAvatar.UpdateByResponse(avatar));
        IfThere(response.UserCharacterResponses, characters => user.CharacterList.UpdateByResponses(characters));
        IfThere(response.UserCharacterBookResponses, entries => user.UserCharacterBook.AddOrReplace(entries));
        IfThere(response.DeckResponse, deck => user.DeckManager.UpdateDeckByResponse(deck));
        IfThere(response.JobInfoResponse, jobs => user.JobInfo.UpdateByResponse(jobs));
        // The response brings quest statuses alone, so the other two lists are passed empty.
        IfThere(response.UserQuestStatuses, quests => user.QuestContext.UpdateUserQuestStatus(quests, [], []));
    }

    private static void IfThere<T>(T? part, Action<T> update)
        where T : class
    {
        // Lets Update name each part in one line, and gives the update a value that is not null.
        if (part is not null)
        {
            update(part);
        }
    }
}
