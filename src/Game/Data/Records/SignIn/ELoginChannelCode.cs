namespace PacketDef;

/// <summary>How a player signs in. Preferences store the names, messages the numbers.</summary>
public enum ELoginChannelCode : short { eNone, Guest, Google, GameCenter, Email, Apple }
