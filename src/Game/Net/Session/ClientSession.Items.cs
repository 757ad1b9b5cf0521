/*
 * Sends the requests that equip, improve, make and use up items. The Send_ methods pack their
 * arguments and pass them to Send, which files onRecieve under the name of the answer's type.
 * HandlePacket then merges an answer's asset changes into the account before it calls back.
 * Wearing an item on a hero has a handler of its own here, which keeps the selected hero in step.
 */
using Velmora.Data;

namespace Velmora.Net;

// Wearing, improving, making and using items.
public sealed partial class ClientSession
{
    public void Send_EQUIP_ITEM_REQ(EQUIP_ITEM_REQ req, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(req, onRecieve, onFail);

    public void Send_EQUIP_CHAR_ITEM_REQ(
        EQUIP_CHAR_ITEM_REQ req, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(req, onRecieve, onFail);

    /// <summary>Handles the answer to wearing an item. Wearing a playable hero also selects that hero.</summary>
    public void Recv_EQUIP_CHAR_ITEM_ACK(BaseACK packet)
    {
        // HandlePacket comes here when the request had no onRecieve. A request with one bypasses
        // this method, and with it the change of hero and the analytics event.
        long uid = ((EQUIP_CHAR_ITEM_ACK)packet).uidChar;
        // Nothing is switched if the hero is already the current one, is not in the account or
        // can't be played. With hero 5 selected, an answer for 5 changes nothing, and one for 7
        // selects 7 if its IsEnablePlay is true.
        if (uid != dataManager.currentChar.CharacterUID
            && dataManager.data.account.character.GetCharacter(uid) is { IsEnablePlay: true })
        {
            // The hero changes before the event goes out, so that listeners who read the current
            // hero get the new one.
            dataManager.ChangeCharByUID(uid);
            GameEventSystem.OnEvent(GameEventSystem.EventType.CharChange);
        }
        // Logged for each answer handled here, whether or not the hero has changed.
        Velmora_Analytics.LogEvent(Velmora_Analytics.itemEquip);
    }

    // ---- improving ----

    public void Send_LEVELUP_ITEM_REQ(
        long uidTarget, long uidMaterial, int targetLevel, Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        var request = new LEVELUP_ITEM_REQ
        {
            uidTarget = uidTarget,
            uidMaterial = uidMaterial,
            targetLevel = targetLevel,
        };
        Send(request, onRecieve, onFail);
    }

    /// <summary>
    /// Unlike the level-up of an item, this request names neither a material nor a target level.
    /// </summary>
    public void Send_LEVELUP_RELIC_REQ(long uidTarget, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new LEVELUP_RELIC_REQ { uidTarget = uidTarget }, onRecieve, onFail);

    public void Send_ITEM_GRADE_UP_REQ(
        long equipUID, long craftID, bool useAssistItem, Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        var request = new ITEM_GRADE_UP_REQ
        {
            equipItemUID = equipUID,
            craftID = craftID,
            useAssistItem = useAssistItem,
        };
        Send(request, onRecieve, onFail);
    }

    public void Send_CRAFT_ITEM_REQ(
        long uidTarget, long uidMaterial0, long uidMaterial1, Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        var request = new CRAFT_ITEM_REQ
        {
            uidTarget = uidTarget,
            uidMaterial0 = uidMaterial0,
            uidMaterial1 = uidMaterial1,
        };
        Send(request, onRecieve, onFail);
    }

    public void Send_NEW_ITEM_ABILITY_REQ(
        long uidTarget, long uidMaterial, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new NEW_ITEM_ABILITY_REQ { uidTarget = uidTarget, uidMaterial = uidMaterial }, onRecieve, onFail);

    public void Send_ITEM_ABILITY_MIGRATION_REQ(
        long itemUID, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new ITEM_ABILITY_MIGRATION_REQ { itemUID = itemUID }, onRecieve, onFail);

    /// <summary>
    /// The list is copied into the request, so the caller may clear or refill its selection
    /// afterwards. It must not be null, but may be empty as far as this method is concerned.
    /// </summary>
    public void Send_RUNE_COMPOSE_REQ(List<long> listUID, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new RUNE_COMPOSE_REQ { listUID = [.. listUID] }, onRecieve, onFail);

    // ---- making, taking apart and using up ----

    public void Send_MAKE_ITEM_REQ(
        long craftID, List<DB_Item> listMaterals, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new MAKE_ITEM_REQ { craftID = craftID, materals = [.. listMaterals] }, onRecieve, onFail);

    /// <summary>
    /// Copies the list too, so later changes to the caller's selection don't reach the request.
    /// </summary>
    public void Send_DECOMPOSE_EQUIP_REQ(
        List<long> listUIDs, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new DECOMPOSE_EQUIP_REQ { listTargetUIDs = [.. listUIDs] }, onRecieve, onFail);

    public void Send_USE_CONSUMPTION_ITEM_REQ(
        long uidChar, long uidItem, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new USE_CONSUMPTION_ITEM_REQ { uidChar = uidChar, uidItem = uidItem }, onRecieve, onFail);

    public void Send_SELECTBOX_OPEN_REQ(
        long selectBoxUID, DB_Item itemData, Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        var request = new SELECTBOX_OPEN_REQ { selectBoxUID = selectBoxUID, selectedRewardItemData = itemData };
        Send(request, onRecieve, onFail);
    }

    public void Send_DECREASE_ITEM_REQ(
        long itemID, long itemCount, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new DECREASE_ITEM_REQ { itemID = itemID, amount = itemCount }, onRecieve, onFail);
}
