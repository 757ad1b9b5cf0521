using Velmora.Data;

namespace PacketDef;

// ---- wearing ----

public sealed class EQUIP_CHAR_ITEM_REQ : WaitingREQ<EQUIP_CHAR_ITEM_ACK>
{
    public long uidChar;

    /// <summary>The slot that gets the item; -1 takes the item off.</summary>
    public int slot;

    public long uidItem;
}

public sealed class EQUIP_CHAR_ITEM_ACK : ChangeACK
{
    /// <summary>The hero who wears the item.</summary>
    public long uidChar;
}

/// <summary>Equips a rune. Runes are shared by all heroes.</summary>
public sealed class EQUIP_ITEM_REQ : WaitingREQ<EQUIP_ITEM_ACK>
{
    /// <summary>The slot that gets the rune; -1 takes the rune off.</summary>
    public int slotIndex;

    public long uidItem;
}

public sealed class EQUIP_ITEM_ACK : ChangeACK;

// ---- upgrading ----

public sealed class LEVELUP_ITEM_REQ : WaitingREQ<LEVELUP_ITEM_ACK>
{
    public long uidTarget, uidMaterial;
    public int targetLevel;
}

public sealed class LEVELUP_ITEM_ACK : ChangeACK
{
    public bool success;
}

public sealed class LEVELUP_RELIC_REQ : WaitingREQ<LEVELUP_RELIC_ACK>
{
    public long uidTarget;
    public int targetLevel;
}

public sealed class LEVELUP_RELIC_ACK : ChangeACK;

public sealed class ITEM_GRADE_UP_REQ : WaitingREQ<ITEM_GRADE_UP_ACK>
{
    public long equipItemUID, craftID;
    public bool useAssistItem;
}

public sealed class ITEM_GRADE_UP_ACK : ChangeACK;

/// <summary>Fuses three equal items into one of the next grade.</summary>
public sealed class CRAFT_ITEM_REQ : WaitingREQ<CRAFT_ITEM_ACK>
{
    public long uidTarget, uidMaterial0, uidMaterial1;
}

public sealed class CRAFT_ITEM_ACK : ChangeACK
{
    public bool success;
}

public sealed class NEW_ITEM_ABILITY_REQ : WaitingREQ<NEW_ITEM_ABILITY_ACK>
{
    public long uidTarget, uidMaterial;
}

public sealed class NEW_ITEM_ABILITY_ACK : ChangeACK;

/// <summary>Rolls abilities for an item that was made before its kind had any.</summary>
public sealed class ITEM_ABILITY_MIGRATION_REQ : WaitingREQ<ITEM_ABILITY_MIGRATION_ACK>
{
    public long itemUID;
}

public sealed class ITEM_ABILITY_MIGRATION_ACK : ChangeACK
{
    public long itemUID;
}

public sealed class RUNE_COMPOSE_REQ : WaitingREQ<RUNE_COMPOSE_ACK>
{
    public List<long> listUID = [];
}

public sealed class RUNE_COMPOSE_ACK : ChangeACK
{
    public bool success;
}

// ---- making, taking apart and using up ----

public sealed class MAKE_ITEM_REQ : WaitingREQ<MAKE_ITEM_ACK>
{
    public long equipItemUID, craftID;
    public List<DB_Item> materals = [];
}

public sealed class MAKE_ITEM_ACK : ChangeACK
{
    /// <summary>The item id of the material that was missing.</summary>
    public long errorItemID;

    public bool success;
}

public sealed class DECOMPOSE_EQUIP_REQ : WaitingREQ<DECOMPOSE_EQUIP_ACK>
{
    public List<long> listTargetUIDs = [];
}

/// <summary>The answer to dismantling. Its item id and level are those of the first dismantled item.</summary>
public sealed class DECOMPOSE_EQUIP_ACK : ChangeACK
{
    public long equipItemID, equipLevel;
}

public sealed class USE_CONSUMPTION_ITEM_REQ : WaitingREQ<USE_CONSUMPTION_ITEM_ACK>
{
    public long uidChar, uidItem;
}

public sealed class USE_CONSUMPTION_ITEM_ACK : ChangeACK;

public sealed class SELECTBOX_OPEN_REQ : WaitingREQ<SELECTBOX_OPEN_ACK>
{
    public long selectBoxUID;
    public DB_Item selectedRewardItemData = new();
}

public sealed class SELECTBOX_OPEN_ACK : ChangeACK;

public sealed class DECREASE_ITEM_REQ : WaitingREQ<DECREASE_ITEM_ACK>
{
    public long itemID, amount;
}

public sealed class DECREASE_ITEM_ACK : ChangeACK;
