namespace PacketDef;

// A small account with its items, independent of the game's records. No message carries it.

public sealed class AccountDB
{
    public long account_uid;
    public string nickName = "unknown";
    public int level = 1;
    public long exp;
}

public sealed class UserData
{
    public long uid;
    public bool instanceParty;
    public List<ItemDB> lstItems = [];
}

public sealed class ItemDB
{
    public long uid;
    public int id, enchat;
    public long amount;
}

public enum EItemSlotType { Weapon, Armor, Boots }
