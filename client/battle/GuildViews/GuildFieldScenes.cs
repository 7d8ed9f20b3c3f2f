/*
 * Joins a guild battle's model to the views of its scene. InitializeFieldAsync registers the
 * field's presenter with the model and then starts the model, which calls back for the views to be
 * built. InitializeViews sets up the menu and the chat, and each concrete scene extends it with
 * the views of its own kind of battle. Entering and leaving switch a shader keyword on and off
 * around the battle.
 */
using Assets.Scripts.Areas.Battle.Presenters.Ragnarok;
using Assets.Scripts.Areas.Battle.Scripts.Ragnarok;
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Presenters.Guild;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Battle.Scenes
{
    public abstract class GuildFieldSceneBase<TField> : BattleSceneBase<TField>
        where TField : BattleField, IGuildField
    {
        private const string InBattleKeyword = "_IN_BATTLE";

        [Stored]
        private GuildFieldPresenterBase<TField> _fieldPresenter = null!;

        [Stored]
        private GuildBattleObjectReferences _referencesForModel = null!;

        [Stored]
        private GuildBattleMenuPresenter _guildBattleMenuPresenter = null!;

        [Stored]
        private BattleChatPresenter _battleChatPresenterPrefab = null!;

        /// <summary>Takes the chat, once that is opened.</summary>
        [Stored]
        private Transform _panelRoot = null!;

        public override IObservable<Unit> OnEnter(NavigationOptions options)
        {
            // The keyword is global to all shaders, not bound to this scene, so it stays on until
            // OnLeave disables it.
            Shader.EnableKeyword(InBattleKeyword);
            return base.OnEnter(options).Do(static _ => SolvaneAudioPlayer.Music.Play("bgm204"));
        }

        public override IObservable<Unit> OnLeave(NavigationOptions options)
        {
            Shader.DisableKeyword(InBattleKeyword);

            return base.OnLeave(options);
        }

        /// <summary>The icons of the screens before and after a battle aren't needed in it, nor its own outside.</summary>
        public override IObservable<Unit> OnAfterOperateStack(SceneNavigationType navigationType, NavigationOptions navigationOptions)
        {
            // The type is a set of flags, and either of these two is enough. Other navigation
            // leaves the icons loaded.
            if ((navigationType & (SceneNavigationType.Added | SceneNavigationType.Removed)) != 0)
            {
                IconResources.UnloadAll();
            }

            return base.OnAfterOperateStack(navigationType, navigationOptions);
        }

        protected override BattleFieldPresenterBase FieldPresenter => _fieldPresenter;

        protected override IObservable<Unit> InitializeFieldAsync()
        {
            // Has to come before InitializeAsync: the model has the views build themselves during
            // that call, and without this nobody would answer it.
            _fieldPresenter.RegisterInitialize(Field, SceneShared);
            return Field.InitializeAsync(_referencesForModel);
        }

        protected override void InitializeViews()
        {
            _guildBattleMenuPresenter.Initialize(Field, SceneShared);
            // Only the prefab is at hand here. The chat is made from it under the panel root when
            // it is to be shown.
            _battleChatPresenterPrefab.CreateWhenShown(Field.Chat!, _panelRoot, SceneShared).AddTo(LifetimeDisposables);
            Field.Visual.ShowPauseMenuInSpectacle.SubscribeToShow(_guildBattleMenuPresenter).AddTo(LifetimeDisposables);
        }
    }

    /// <summary>
    /// Against another guild two more views need the model: the head that names the opponents, and
    /// the panel that compares points place by place.
    /// </summary>
    public sealed class GuildBattleScene : GuildFieldSceneBase<GuildBattleField>
    {
        [Stored]
        private GuildBattleInfoPresenter _guildBattleInfoPresenter = null!;

        [Stored]
        private GuildBattleSituationPresenter _guildBattleSituationPresenter = null!;

        protected override void InitializeViews()
        {
            base.InitializeViews();
            _guildBattleInfoPresenter.Initialize(Field, SceneShared);
            _guildBattleSituationPresenter.Initialize(Field, SceneShared);
        }
    }
}

namespace Assets.Scripts.Areas.Battle.Scenes
{
    /// <summary>
    /// Against monsters only a head is added, as there is no second guild whose points could be
    /// compared.
    /// </summary>
    public sealed class RagnarokBattleScene : Solvane.Quorin.Areas.Battle.Scenes.GuildFieldSceneBase<RagnarokBattleField>
    {
        [Stored]
        private RagnarokBattleInfoPresenter _infoPresenter = null!;

        protected override void InitializeViews()
        {
            base.InitializeViews();
            _infoPresenter.Initialize(Field, SceneShared);
        }
    }
}
