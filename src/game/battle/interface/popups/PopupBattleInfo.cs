/*
 * Opens a mission's window and leads from its fight button to the battle. Init must run first,
 * since it stores what the later steps pass on and fills the presenter. The button closes the
 * window, then LoadBattleScene gives StartBattleScene to the cut scene player as its continuation,
 * and that method runs the battle, marks the campaign progress dirty and sends BattleStart.
 */
namespace Hexhold.BattleInterface;

/// <summary>Shows a mission of a campaign, and starts its battle.</summary>
public sealed class PopupBattleInfo : PopupBase
{
    public static readonly Template<PopupBattleInfo> Template = new(Build);

    private PopupBattlePresenter _battlePresenter = null!;
    private UserDataService _userData = null!;
    private int _missionIndex;
    private int _missionVisibleId;
    private Sprite? _infoSprite;
    private string? _cutSceneName;

    public void Init(
        UserDataService userData,
        Sprite? infoSprite,
        Sprite? battleSprite,
        MissionModelObject missionModelObject,
        int missionIndex,
        int missionVisibleId,
        string? cutSceneName,
        bool isLocked
    )
    {
        (_userData, _infoSprite, _missionIndex, _missionVisibleId, _cutSceneName) = (
            userData,
            infoSprite,
            missionIndex,
            missionVisibleId,
            cutSceneName
        );
        var goal = missionModelObject.missionBase?.goalType ?? MissionGoalType.Default;
        // The presenter's Init goes before FillInfo, which reads the mission and goal that it
        // stores. A mission without a missionBase falls back to the default goal.
        _battlePresenter.Init(missionModelObject, goal, isLocked);
        _battlePresenter.FillInfo(battleSprite);
        _attributes.IsCloseByTap = false;
        InventoryEvents.InventoryItemSelect.Subscribe(InventoryItemSelect);
    }

    public void OnButtonBattleClicked(bool isStartEpic = false)
    {
        Close();
        LoadBattleScene();
    }

    public void LoadBattleScene() => CutScene.PlayCutSceneIfNeeded(_cutSceneName, StartBattleScene);

    public void StartBattleScene()
    {
        CampaignBattleRunner.Run(
            _infoSprite,
            _userData.CurrentCampaignIndex,
            _missionIndex,
            _missionVisibleId,
            _cutSceneName,
            null
        );
        _userData.CampaignProgress.SetDirty();
        BattleEvents.BattleStart.Send();
    }

    public void InventoryItemSelect(UIInventoryCell? cell)
    {
        // A null cell, an empty one or one no longer alive is ignored, so a description opens just
        // for a live cell with an item.
        if (cell is { item: { } item } && cell.IsAlive())
            ItemPopups.Describe(item);
    }

    private static PopupBattleInfo Build()
    {
        var window = PopupWindow.Framed<PopupBattleInfo>("", 1400f, 820f);
        var popup = window.Popup;
        popup._battlePresenter = PopupBattlePresenter.AddTo(
            window.Body,
            window.Title,
            () => popup.OnButtonBattleClicked()
        );
        return popup;
    }
}
