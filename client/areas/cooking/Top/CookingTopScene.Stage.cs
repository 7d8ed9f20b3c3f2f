/*
 * Ties the screen to the model and runs the motion that needs no input. InitializeCore hands the
 * model to the presenters, binds buttons and texts, starts the timers and fills the pool of thrown
 * objects. Buttons mostly change reactive values of the model, and the bindings in BindTexts turn
 * these into visible panels. SetAvatar lays out the cooks, both when the model signals a change
 * and when the scene is entered. Subscriptions go into LifetimeDisposables, so they last across
 * visits until the scene is disposed.
 */
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Cooking.Presenters;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Cooking.Scenes;

/// <summary>What the screen shows of the model, and what moves by itself.</summary>
public sealed partial class CookingTopScene
{
    private const double Tick = 0.03;
    private const int PulseTicks = 8;
    private const int MyOrder = 60;
    /// <summary>
    /// The other cooks get 40 plus twice their plate index, so plate 7 has 54, still below the
    /// player's 60.
    /// </summary>
    private const int FirstOrder = 40;

    private static readonly AvatarActionState[] gestures =
        [AvatarActionState.Glad, AvatarActionState.Dance, AvatarActionState.Agree, AvatarActionState.PuffChest, AvatarActionState.Wonder];

    protected override void InitializeCore()
    {
        model.AddTo(LifetimeDisposables);
        // Changes of the top scene are ignored while this scene is inactive.
        Navigation.CurrentScene.Where(_ => IsActive).Subscribe(OnTopChanged).AddTo(LifetimeDisposables);
        needNumAnimationDispose.AddTo(LifetimeDisposables);
        // Stays hidden until EnterNavigation finds the kitchen open; Leave hides it again.
        WaterEffectRoot.SceneObject.SetActive(false);
        model.ThrowTarget = ThrowTargetRect;
        model.CreateSplashEffect(SplashEffectRoot);
        ChatPanelPresenter.Initialize(model.GetChatPanelArgs(), SceneShared);
        TalkRoomTabPresenter.Initialize(new(model.ChatRoomClient, model.ChatRoomId, model.ChatMessageLogState), SceneShared);
        PotRewardGauge.Initialize(model.PotRewardGaugeValue, SceneShared);
        LogPresenter.Initialize(model, SceneShared);
        PotImagePresenter.Initialize(model, SceneShared);
        PotDetailPresenter.Initialize(model, SceneShared);
        FoodSelectPresenter.Initialize(model, SceneShared);
        FloatingMessage.Initialize(new(), SceneShared);
        HelpPromptButtonPresenter.Initialize(HelpArticle, SceneShared);
        BindButtons();
        BindTexts();
        model.ReceiveNewMessage().Subscribe().AddTo(LifetimeDisposables);
        SetAnimation();
        for (var i = 0; i < ThrownObjects; i++)
        {
            model.ThrownObjectPool.Add(ThrownObjectPrefab.Copy(ThrownObjectRoot.Transform));
        }
    }

    private void BindButtons()
    {
        // Both ways out of the scene pass through LeaveKitchen, which first stops the automatic
        // putting in. The popups opened below do not, since the kitchen stays beneath them.
        BindClick(BackButton, () => LeaveKitchen(() => GoBackAsync(true)).ToUnit());
        BindClick(EventInfoButton, () => LeaveKitchen(() => Navigation.NavigateAsync(new CookingEventInfoSceneArgs(model))).ToUnit());
        BindClick(ChangePotButton, () => Open(new CookingGuildSelectSceneArgs(model)));
        BindClick(MissionDetailButton, () => Open(new CookingDailyMissionSceneArgs(model)));
        // These taps set state and leave showing and hiding to BindTexts, except the pot detail,
        // which opens directly and without asking CanUserInput.
        new CompositeDisposable(
            PotTapButton.SubscribeTap(CanUserInput, () => model.IsFoodSelect.Value = true),
            TalkButton.SubscribeTap(CanUserInput, () => model.IsShowChat.Value = !model.IsShowChat.Value),
            ChatCloseButton.SubscribeTap(CanUserInput, () => model.IsShowChat.Value = false),
            ChatAreaAccordionButton.SubscribeTap(CanUserInput, () => _isChatAreaFolded.Value = !_isChatAreaFolded.Value),
            PotDetailButton.OnPointerClickAsObservable().Subscribe(_ => PotDetailPresenter.SetVisibility(true))).AddTo(LifetimeDisposables);

        // With the current scene kept, the popup becomes the top scene and OnTopChanged takes the
        // kitchen out of view until it closes.
        IObservable<Unit> Open(SceneArgsBase popup) => model.NavigateFromCookingTop(() => Navigation.NavigateAsync(popup, keepCurrentScene: true)).ToUnit();
    }

    /// <summary>
    /// Each binding follows one or more values of the model. The board is visible when neither food
    /// selection nor chat is open, so opening either hides it and closing both brings it back.
    /// </summary>
    private void BindTexts() => new CompositeDisposable(
        model.IsFoodSelect.Not().SubscribeToShowInPlace(PotTapButton),
        Observable.CombineLatest(model.IsFoodSelect, model.IsShowChat, static (isChoosing, isTalking) => !isChoosing && !isTalking).SubscribeToShowInPlace(BoardPanel),
        model.IsShowChat.Do(model.ChatMessageLogState.Watch).SubscribeToShowInPlace(ChatPanels),
        model.OnUpdatePotMaterialNeedNum.Select(_ => model.GetTotalNeedNumForCurrentPot()).Subscribe(ShowNeed),
        Observable.Merge(model.ToDate.ToUnit(), model.RemainEventDays.ToUnit()).Subscribe(_ => UpdateEventSpanText()),
        model.PotName.SubscribeToText(PotNameText),
        model.PotTypeId.SelectMany(PotImagePresenter.UpdatePotBodyImage).Subscribe(),
        model.PotJewelCount.SelectMany(PotImagePresenter.UpdatePotJewelImage).Subscribe(),
        model.NaviMessage.SubscribeToText(MessageText),
        Observable.Merge(model.RemainMissionLimitHours.ToUnit(), model.OnDailyMissionUpdate.ToUnit()).Subscribe(_ => UpdateMissionInfo()),
        model.OnOpenUnionTalk.SelectMany(_ => OpenTalk().OrNothing()).Subscribe(),
        model.ShowFloatingMessage.Subscribe(FloatingMessage.Show),
        model.IsUnion.Not().SubscribeToShowInPlace(PotRewardGaugePanel),
        model.OnUpdateMemberAvatar.Subscribe(_ => SetAvatar()),
        model.ChatRoomId.Where(static room => room != default).SelectMany(_ => TalkRoomTabPresenter.SelectTab(TalkRoomTabCategory.Battle, forceReset: true).OrNothing()).Subscribe(),
        _isChatAreaFolded.Subscribe(isFolded => (CharAreaPlaceholder.SourceName, ChatAreaArrow.Vertical) = (isFolded ? chatAreaName : uIContentName, !isFolded))).AddTo(LifetimeDisposables);

    /// <summary>
    /// Closes the food selection as it opens the chat, then picks the guild tab if the player's
    /// guild has no union, the union tab otherwise.
    /// </summary>
    private IObservable<Unit> OpenTalk()
    {
        (model.IsShowChat.Value, model.IsFoodSelect.Value) = (true, false);
        return TalkRoomTabPresenter.SelectTab(model.MyGuild.Union.Value is null ? TalkRoomTabCategory.Guild : TalkRoomTabCategory.Union, forceReset: false);
    }

    /// <summary>Puts everybody at their place: the player in front, next to a guest when it is another guild's pot.</summary>
    private void SetAvatar()
    {
        var (plates, isUnion, members) = (MemberAvatarStatuses, model.IsUnion.Value, model.MemberAvatars);
        // Hiding all plates first clears those left from an earlier layout, including when there
        // is no own figure and the method stops here.
        Array.ForEach(plates, static plate => plate.UIElement.ShowInPlace(false));
        if (model.MyAvatar is not { } me)
        {
            return;
        }

        // At the own guild's pot the player takes the last plate, flipped; at a union pot the one
        // before it, unflipped, leaving the last to the first member.
        Place(me, plates[isUnion ? ^2 : ^1], MyOrder, flip: !isUnion);
        for (var i = 0; i < members.Count; i++)
        {
            // With eight plates and seven members, members 0 to 6 take plates 6 to 0. At a union
            // pot member 0 takes plate 7, next to the player on plate 6, and members 1 to 6 take
            // plates 5 to 0. Odd plates are flipped.
            var index = isUnion && i == 0 ? members.Count : members.Count - 1 - i;
            Place(members[i], plates[index], FirstOrder + (2 * index), flip: index % 2 == 1);
        }
    }

    /// <summary>
    /// Sets position, order, colour and direction anew each time, because a figure may move to a
    /// different plate between layouts.
    /// </summary>
    private void Place(CookingMemberAvatarInfo avatar, CookingAvatarStatusPresenter plate, int order, bool flip)
    {
        PlaceAt(avatar.Avatar.Transform, plate.AvatarSetterPanel.RectTransform);
        avatar.Avatar.SortingOrder = order;
        avatar.Avatar.ColorSetter!.color = Color.White;
        avatar.Avatar.SetFlip(flip);
        plate.Initialize(avatar, SceneShared);
    }

    /// <summary>A number that changes jumps.</summary>
    private void ShowNeed(int need)
    {
        // A null lastNeedNum counts as 0. A first 0 is therefore skipped, a first 120 is written
        // without a jump, and a later 115 is written with one.
        if (need == (lastNeedNum ?? 0))
        {
            return;
        }

        CurrentNeedNumText.Text = $"{need}";
        if (lastNeedNum is not null)
        {
            // The scale goes from 0.7 at tick 0 to 1.3 at tick 4 and 0.85 at tick 7, then
            // completion sets it to 1. A newer change replaces the running pulse.
            needNumAnimationDispose.Disposable = Observable.Interval(Tick).Take(PulseTicks).Subscribe(tick => Scale(CurrentNeedNumText, 1.3f - (0.15f * Math.Abs(tick - 4))), () => Scale(CurrentNeedNumText, 1));
        }

        lastNeedNum = need;
    }

    private void UpdateEventSpanText() =>
        EventSpanText.Text = string.Format(DateTimeFormatExtension.FormatCulture, "距離{0:M/d(ddd)HH:mm}　還有{1}天", model.ToDate.Value, model.RemainEventDays.Value);

    private void UpdateMissionInfo()
    {
        for (var i = 0; i < MissionIcons.Length; i++)
        {
            // Icons beyond the number of missions get null and are hidden; the others stay grey
            // until their mission is cleared.
            var mission = model.DailyMissions.ElementAtOrDefault(i);
            MissionIcons[i].ShowInPlace(mission is not null);
            if (mission is not null)
            {
                MissionIcons[i].SetColor(Color.White, isGrayscale: !mission.IsClear);
            }
        }

        // Negative hours leave the text empty, while 0 is still written out.
        MissionLimitText.Text = model.RemainMissionLimitHours.Value < 0 ? "" : $"還有{model.RemainMissionLimitHours.Value}小時";
    }

    private void SetAnimation()
    {
        // Interval is cold, so each subscription below runs its own timer and counts from 0.
        var ticks = Observable.Interval(Tick);
        // One swing takes 60 ticks, or 1.8 seconds, and scales the button between 1 and 1.15.
        ticks.Subscribe(tick => Scale(EventInfoButton, 1 + (0.15f * Swing(tick, 60)))).AddTo(LifetimeDisposables);

        var (arrow, home) = (ArrowImage.RectTransform, ArrowImage.RectTransform.AnchoredPosition);
        // Reckoned from the remembered home each time, so the arrow cannot drift; it moves 15
        // percent of its height to either side.
        ticks.Subscribe(tick => arrow.AnchoredPosition = home with { Y = home.Y - ((EasedSwing(tick, 20) - 0.5f) * 0.3f * arrow.Rect.Height) }).AddTo(LifetimeDisposables);

        var (wait, limit) = (0, Chance.Range(10, 60));
        // The count stands still while there are no members. The wait is drawn anew after each
        // try, even if the chosen figure was hidden and made no gesture.
        ticks.Where(_ => model.MemberAvatars.Count > 0 && ++wait >= limit).Subscribe(_ =>
        {
            (wait, limit) = (0, Chance.Range(30, 90));
            if (model.MemberAvatars.SampleOne() is { IsEnable: true } member)
            {
                // Unforced, so a figure that is busy or changing keeps what it does.
                member.PlayAction(gestures.SampleOne(), isForced: false, 0);
            }
        }).AddTo(LifetimeDisposables);
    }

    private static void Scale(Component part, float size) => part.Transform.LocalScale = new(size, size, 1);

    /// <summary>To 1 and back to 0, in so many ticks.</summary>
    private static float Swing(long tick, int period) => 1 - Math.Abs((tick % period * 2f / period) - 1);

    /// <summary>
    /// Doubles the eased share and folds it back above 1: an eased 0.25 gives 0.5, 0.5 gives 1, and
    /// 0.75 gives 1.5, folded to 0.5.
    /// </summary>
    private static float EasedSwing(long tick, int period) => EasingCalcExtention.Easing((float)(tick % period) / period, EasingType.CubicEaseInOut) * 2 is var way && way <= 1 ? way : 2 - way;
}
